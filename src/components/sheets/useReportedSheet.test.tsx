import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { act, renderHook } from '@testing-library/react'
import { GlobalContextProvider } from '@/foundation/overlays/globalContext'
import { overlays } from '@/foundation/overlays/store'
import { backKey } from '@/platform/backKey'
import type { SheetRef } from './SheetFrame'
import { useReportedSheet } from './useReportedSheet'

beforeEach(() => {
  jest.useFakeTimers()
  overlays.reset()
})
afterEach(() => jest.useRealTimers())

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const isFlagged = () => overlays.get().visibleBottomSheet

function open(sheet: Partial<BottomSheetModal> | null = { close: jest.fn() }) {
  const ref = { current: sheet } as SheetRef
  const hook = renderHook(() => useReportedSheet(ref), { wrapper: GlobalContextProvider })
  act(() => hook.result.current(0))
  return { ...hook, ref, report: (index: number) => act(() => hook.result.current(index)) }
}

test('the flag follows the sheet after a moment; of quick changes only the last counts', () => {
  const { report } = open()
  wait(99)
  expect(isFlagged()).toBe(false)
  wait(1)
  expect(isFlagged()).toBe(true)
  report(-1)
  report(0)
  wait(100)
  expect(isFlagged()).toBe(true)
  report(-1)
  wait(100)
  expect(isFlagged()).toBe(false)
})

test('a sheet that is removed while it is open takes its flag along', () => {
  const { unmount } = open()
  wait(100)
  unmount()
  expect(isFlagged()).toBe(false)

  open().unmount()
  wait(100)
  expect(isFlagged()).toBe(false)
})

test('the back key closes the open sheet; without a sheet it goes on to the next handler', () => {
  const next = jest.fn(() => true)
  const release = backKey.subscribe(next)
  const pressBack = () => act(() => void window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' })))
  const close = jest.fn()
  const { ref } = open({ close })
  wait(100)
  pressBack()
  expect([close.mock.calls.length, next.mock.calls.length]).toEqual([1, 0])
  ref.current = null
  pressBack()
  expect([close.mock.calls.length, next.mock.calls.length]).toEqual([1, 1])
  release()
})
