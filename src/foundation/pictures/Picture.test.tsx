import { render, screen, waitFor } from '@testing-library/react'
import React from 'react'
import { IMAGES, themeImages } from '../theme/images'
import { drawings } from './art/later'
import { isPictureName, Picture } from './Picture'

type Entry = string | { readonly uri: string }
const isEntry = (value: unknown): value is Entry =>
  typeof value === 'string' || (typeof value === 'object' && value !== null && 'uri' in value)
const entries = [...Object.values(IMAGES), ...Object.values(themeImages)].flatMap((value): Entry[] =>
  isEntry(value) ? [value] : Object.values(value),
)

test('every catalogue entry is an address or a packaged name', () => {
  expect(entries).toHaveLength(14 + 23 + 91)
  for (const entry of entries) {
    const uri = typeof entry === 'string' ? entry : entry.uri
    if (!isPictureName(uri)) expect(new URL(uri).pathname).toMatch(/\.(png|webp|gif|php)$/)
  }
})

test('entries that show the same picture can still be told apart', () => {
  const { HEADPHONES, HEADPHONES_SUPPORT } = themeImages.ICON_HOME
  expect(HEADPHONES).toEqual(HEADPHONES_SUPPORT)
  expect(HEADPHONES).not.toBe(HEADPHONES_SUPPORT)
})

test('a file name of a shared picture stays encoded twice', () => {
  expect(IMAGES.TASK_REMOVE).toMatch(
    /\?x=2526&y=2018&a=true&file=task-remove-02%25201\.png&t=\w*&scalingup=0$/,
  )
})

test.each(Object.keys(drawings))('%s can be drawn', (name) => {
  const { container } = render(<Picture source={name} />)
  const shapes = container.querySelectorAll('svg path, svg ellipse')
  expect(shapes.length).toBeGreaterThan(0)
  for (const shape of shapes) expect(shape.outerHTML).not.toMatch(/NaN|undefined/)
})

test('a tint replaces the colour of the drawing, a label is read out', () => {
  render(<Picture source={{ uri: 'ic_close' }} size={12} style={{ tintColor: '#123456' }} label="Đóng" />)
  const picture = screen.getByRole('img', { name: 'Đóng' })
  expect(picture.style.width).toBe('12px')
  expect(picture.querySelector('svg')?.getAttribute('color')).toBe('#123456')
})

test('a name without a drawing shows the neutral mark, also when every object has a property of that name', () => {
  const { container } = render(<Picture source="constructor" />)
  expect(container.querySelectorAll('svg path')).toHaveLength(1)
})

test('addresses are loaded, as records and as bare links', () => {
  const { container } = render(
    <>
      <Picture source={{ uri: 'https://a.test/b.png' }} size={10} />
      <Picture source="https://a.test/c.png" size={10} />
    </>,
  )
  expect([...container.querySelectorAll('img')].map((img) => img.src)).toEqual([
    'https://a.test/b.png',
    'https://a.test/c.png',
  ])
})

test('a drawing that loads later keeps its place until it is there, also when the first try fails', async () => {
  jest.useFakeTimers()
  jest.resetModules()
  jest.doMock('react', () => React)
  let isLost = true
  jest.doMock('./art/later', () => {
    if (!isLost) return jest.requireActual('./art/later')
    isLost = false
    throw new Error('The file got lost.')
  })
  const fresh = (await import('./Picture')).Picture
  const { container } = render(React.createElement(fresh, { name: 'ic_user', size: 24 }))
  const place = container.firstElementChild as HTMLElement
  expect([place.style.width, place.childElementCount]).toEqual(['24px', 0])
  await waitFor(() => expect(container.querySelectorAll('svg path').length).toBeGreaterThan(0), {
    timeout: 5000,
  })
  expect(isLost).toBe(false)
  jest.useRealTimers()
})
