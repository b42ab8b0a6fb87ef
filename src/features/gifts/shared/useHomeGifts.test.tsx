import type { Store } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { service } from '@/foundation/services'
import { openTestApp } from '@/testing/testApp'
import { programs } from '../state/rewardProgramReducer'
import { useRewardBubble } from './useHomeGifts'

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={service('store') as Store}>{children}</Provider>
)

test('the bubble comes once all limits leave something, and goes with the programme or for good', () => {
  const app = openTestApp()
  const { result } = renderHook(() => useRewardBubble(), { wrapper })
  const isShownWith = (...left: (number | null)[]) => {
    const limitValues = left.map((rest) => ({
      value: rest === null ? null : { totalValue: 5, redeemValue: 5 - rest },
    }))
    const list = left.length > 0 ? [{ rewardProgramId: 3, appIcon: '', limitValues }] : []
    act(() => void app.dispatch(programs.succeed(list)))
    return result.current !== undefined
  }
  expect([isShownWith(2, null), isShownWith(2, 0)]).toEqual([false, false])
  expect([isShownWith(2, 1), isShownWith(2, 0)]).toEqual([true, true])
  expect([isShownWith(), isShownWith(2, 0), isShownWith(2, 1)]).toEqual([false, false, true])
  act(() => result.current?.onClose())
  expect(isShownWith(2, 1)).toBe(false)
})
