import { renderHook } from '@testing-library/react'
import { StrictMode } from 'react'
import { useDidUpdateEffect } from './useDidUpdateEffect'

test.each([undefined, StrictMode])('runs on changes, not at first (%p)', (wrapper) => {
  const cleanUp = jest.fn()
  const effect = jest.fn(() => cleanUp)
  const { rerender, unmount } = renderHook(({ value }) => useDidUpdateEffect(effect, [value]), {
    initialProps: { value: 1 },
    wrapper,
  })
  rerender({ value: 1 })
  expect(effect).not.toHaveBeenCalled()
  rerender({ value: 2 })
  expect(effect).toHaveBeenCalledTimes(1)
  unmount()
  expect(cleanUp).toHaveBeenCalledTimes(1)
})
