import { fireEvent, render } from '@testing-library/react'
import { Text } from 'react-native'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteKeys, setItem } from '@/foundation/storage/items'
import { setAccessApp } from '@/foundation/storage/records'
import { settings } from '@/platform/settings'
import { Avatar } from './Avatar'
import { KImage } from './KImage'
import { mediaSource, playerSource } from './mediaSource'

const own = `${settings.HOST}media-service/api/media/file/a.jpg`

test("the customer's token goes to our own services only", () => {
  expect(mediaSource(own)).toEqual({ uri: own })
  setAccessApp({ update: { access_token: 'secret' } })
  expect(mediaSource(own)).toEqual({ uri: own, headers: { Authorization: 'Bearer secret' } })
  const gateway = settings.HOST.replace(/\/$/, '')
  for (const link of [
    'https://other.example/a.jpg',
    `${gateway}.other.example/a.jpg`,
    `${gateway}@other.example/a`,
    'file:///a',
    '',
    null,
  ]) {
    expect(mediaSource(link)).toEqual({ uri: link ?? '' })
  }
  setAccessApp({ keyRemove: ['access_token'] })
})

test.each([
  [own, `${own}?thumb=true&token=YWJj`],
  [`${own}?thumb=true`, `${own}?thumb=true&token=YWJj`],
  [`${own}?v=1`, `${own}?v=1&thumb=true&token=YWJj`],
  [`${own}?token=mine`, `${own}?token=mine`],
  ['file:///a.mp4', 'file:///a.mp4'],
  ['https://other.example/a.mp4', 'https://other.example/a.mp4'],
  ['', ''],
])('the player of %s gets %s', (link, source) => {
  expect(playerSource(link)).toBe(link)
  setItem(CONST_STORAGE.SUBTOKEN_NOTIFICATION, 'abc')
  expect(playerSource(link)).toBe(source)
  deleteKeys([CONST_STORAGE.SUBTOKEN_NOTIFICATION])
})

const drawings = (container: HTMLElement) => container.querySelectorAll('svg').length

test('the placeholder stands in until the picture has come, and again for the next one', async () => {
  const sizes = jest.fn()
  const draw = (uri: string) => (
    <KImage
      source={{ uri }}
      PlaceholderContent={<Text>chờ</Text>}
      getSizeImage={sizes}
      style={{ width: 20, height: 20 }}
    />
  )
  const { container, rerender } = render(draw('https://a.test/1.png'))
  expect(container.textContent).toBe('chờ')
  fireEvent.load(container.querySelector('img') as Element)
  expect(container.textContent).toBe('')
  expect(sizes).toHaveBeenCalledTimes(1)
  rerender(draw('https://a.test/2.png'))
  expect(container.textContent).toBe('chờ')
})

test.each([
  [{ size: 'medium', source: { uri: '' } }, '34px', ''],
  [{ size: 48, rounded: true, source: null, placeholderImage: '' }, '48px', '24px'],
])('an avatar without a picture, %j', (props, edge, corner) => {
  const { container } = render(<Avatar {...props} />)
  const frame = container.firstElementChild as HTMLElement
  expect(frame.style.width).toBe(edge)
  expect(getComputedStyle(frame).borderTopLeftRadius).toBe(corner)
  expect(drawings(container)).toBe(1)
  expect(container.querySelector('img')).toBeNull()
})
