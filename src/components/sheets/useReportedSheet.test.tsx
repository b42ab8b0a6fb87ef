import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { act, renderHook } from '@testing-library/react'
import { GlobalContextProvider } from '@/foundation/overlays/globalContext'
import { overlays } from '@/foundation/overlays/store'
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
