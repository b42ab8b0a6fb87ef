import { fireEvent, render, screen } from '@testing-library/react'
import { PhotoGrid, type PhotoGridProps } from './PhotoGrid'

const photos = (count: number) => Array.from({ length: count }, (_, index) => ({ name: `${index}.jpg` }))

test.each<[number, Partial<PhotoGridProps>, number[], string]>([
  [0, {}, [], ''],
  [1, { numberImagesToShow: 5 }, [1], ''],
  [2, {}, [1, 1], ''],
  [3, { numberImagesToShow: 5 }, [1, 2], '+5'],
  [4, {}, [2, 2], ''],
  [6, {}, [2, 2], '+2'],
])('%i pictures with %j stand in rows of %j and count "%s"', (count, props, rows, text) => {
  const { container } = render(<PhotoGrid source={photos(count)} link="https://cdn.test/" {...props} />)
  const grid = container.firstElementChild
  expect([...(grid?.children ?? [])].map((row) => row.childElementCount)).toEqual(rows)
  expect(container.textContent).toBe(text)
  const addresses = [...container.querySelectorAll('img')].map((image) => image.src)
  expect(addresses).toEqual(photos(Math.min(count, 4)).map(({ name }) => `https://cdn.test/${name}`))
})

test('a tile without a picture can still be pressed', () => {
  const onPressImage = jest.fn()
  render(<PhotoGrid source={[{}]} onPressImage={onPressImage} />)
  fireEvent.click(screen.getByRole('button'))
  expect(onPressImage).toHaveBeenCalledWith()
})
