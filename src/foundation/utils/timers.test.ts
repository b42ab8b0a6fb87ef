import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { provideServices } from '@/foundation/services'
import * as timers from './timers'

let isSignIn = true
provideServices({ store: { getState: () => ({ authenReducer: { isSignIn } }), dispatch: () => {} } })

const onTick = jest.fn()
const onExpiry = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  isSignIn = true
})
afterEach(() => jest.useRealTimers())

test('a countdown ticks in whole seconds and ends once', () => {
  timers.countDownTimer(3, 1000, onTick, onExpiry)
  jest.advanceTimersByTime(10_000)
  expect(onTick.mock.calls).toEqual([[2], [1]])
  expect(onExpiry).toHaveBeenCalledTimes(1)
  expect(jest.getTimerCount()).toBe(0)
})

test('the countdown of the till code goes on until its handle stops it', () => {
  const handle = timers.countDownTimerIdentifier(2, 1000, onTick, onExpiry)
  jest.advanceTimersByTime(4000)
  expect(onTick.mock.calls).toEqual([[1]])
  expect(onExpiry).toHaveBeenCalledTimes(3)
  clearInterval(Number(String(handle)))
  expect(jest.getTimerCount()).toBe(0)
})

test('signing out ends the countdown of the till code', () => {
  timers.countDownTimerIdentifier(60, 1000, onTick, onExpiry)
  jest.advanceTimersByTime(1000)
  isSignIn = false
  jest.advanceTimersByTime(5000)
  expect(onTick).toHaveBeenCalledTimes(1)
  expect(onExpiry).toHaveBeenCalledTimes(1)
})

test('the till code knows how long it has left', async () => {
  expect(await timers.getExpiredTime()).toBe(0)
  await timers.saveExpiredTime()
  expect(await timers.getExpiredTime()).toBe(60)
  jest.setSystemTime(Date.now() + 65_000)
  expect(await timers.getExpiredTime()).toBe(-5)
})

test('the handle of an earlier run is forgotten, that of this run is kept', async () => {
  await jest.isolateModulesAsync(async () => {
    const items = await import('@/foundation/storage/items')
    const stored = () => items.getItem(CONST_STORAGE.INTERVALID_GET_OTP_IDENTIFIER)
    items.setItem(CONST_STORAGE.INTERVALID_GET_OTP_IDENTIFIER, '7')
    const { getIntervalIdExpiredTime, setIntervalIdExpiredTime } = await import('./timers')
    expect([await getIntervalIdExpiredTime(), stored()]).toEqual(['-1', '-1'])
    await setIntervalIdExpiredTime('8')
    expect([await getIntervalIdExpiredTime(), stored()]).toEqual(['8', '8'])
    // By another browser tab.
    items.setItem(CONST_STORAGE.INTERVALID_GET_OTP_IDENTIFIER, '9')
    expect(await getIntervalIdExpiredTime()).toBe('8')
  })
})
