import { act, renderHook } from '@testing-library/react'
import type { LayoutChangeEvent } from 'react-native'
import { useFold } from './useFold'

const setUp = (maxLine: number) => {
  const { result } = renderHook(() => useFold({ maxLine, lineHeight: 14 }))
  const layOut = (height: number) =>
    act(() => result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent))
  return { result, layOut }
}

test.each([
  [4, 58, false],
  [4, 59, true],
  [0, 900, false],
])('with %i lines a text %i high folds: %s', (maxLine, height, folds) => {
  const { result, layOut } = setUp(maxLine)
  layOut(height)
  expect(result.current).toMatchObject({
    folded: folds,
    hasToggle: folds,
    numberOfLines: folds ? maxLine : 0,
  })
})

test('an unfolded text stays open when it is laid out again, until the reader folds it', () => {
  const { result, layOut } = setUp(4)
  layOut(200)
  act(() => result.current.toggle())
  layOut(200)
  expect(result.current).toMatchObject({ folded: false, hasToggle: true, numberOfLines: 0 })
  act(() => result.current.toggle())
  layOut(56)
  expect(result.current).toMatchObject({ folded: true, numberOfLines: 4 })
})
