import { provideServices } from '@/foundation/services'
import { endSession } from '@/network/session'
import { push } from '@/platform/push'
import { setBadgeApp } from './badge'

const dispatch = jest.fn()
beforeEach(() => {
  dispatch.mockClear()
  provideServices({ store: { getState: () => ({}), dispatch } })
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

const shown = () => dispatch.mock.calls.map(([{ totalAllNotify }]) => totalAllNotify)

test('the last count of a burst is shown, and a count that is no number changes nothing', async () => {
  for (const count of [1, 2, 3, '7']) setBadgeApp(count)
  await jest.advanceTimersByTimeAsync(500)
  expect(shown()).toEqual([7])
  expect(await push.getBadge()).toBe(7)
  for (const count of [null, Number.NaN, 'x']) {
    setBadgeApp(count)
    await jest.advanceTimersByTimeAsync(500)
  }
  expect(shown()).toEqual([7])
  setBadgeApp()
  await jest.advanceTimersByTimeAsync(500)
  expect(shown()).toEqual([7, 0])
})

test('the count of a customer who has signed out is forgotten', async () => {
  setBadgeApp(5)
  endSession()
  await jest.advanceTimersByTimeAsync(500)
  expect(shown()).toEqual([])
})
