import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { totp } from '@/krv-sdk/metric/totp'
import type { HttpRequest, HttpResponse } from '@/platform/http/types'
import { getDeviceInfo } from './device'
import { LoggerWSError } from './logger'
import { LoggerMetric } from './metric'
import { getTOTP } from './totp'

jest.mock('@/platform/settings', () => ({
  settings: {
    ...jest.requireActual('@/platform/settings').settings,
    LOG_SERVICE_HOST: 'https://log.test',
    LOG_SERVICE_OTP_KEY: 'key',
    ENV: 'live',
  },
}))

const mockHttp = jest.fn<Promise<HttpResponse>, [HttpRequest]>()
jest.mock('@/platform/http', () => ({ http: (request: HttpRequest) => mockHttp(request) }))

const NOW = 1_700_000_000_000
const posts = () =>
  mockHttp.mock.calls.map(([request]) => request).filter(({ url }) => url.includes('log.test'))
const body = (request: HttpRequest) => JSON.parse(request.body as string)

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  storage.deleteAllKeys()
  mockHttp.mockReset()
  mockHttp.mockResolvedValue({ status: 200, headers: {}, text: '' })
})
afterEach(() => jest.useRealTimers())

test('a levelled log line begins with its level, its tag and the environment', async () => {
  LoggerWSError('REPORTER_ERROR_NATIVE', 'message')
  await jest.advanceTimersByTimeAsync(100)
  expect(body(posts()[0]).logs).toEqual([2, 'VUDIVER_ERROR', 'LIVE', 'REPORTER_ERROR_NATIVE', 'message'])
})

test('the code follows the clock of the server and is kept for 30 s', async () => {
  storage.setItem(CONST_STORAGE.DELTA_TIME, '-3600000')
  const code = await getTOTP()
  expect(code).toBe(totp({ key: 'key', time: NOW - 3_600_000 }))

  jest.setSystemTime(NOW + 30_000)
  expect(await getTOTP()).toBe(code)
  jest.setSystemTime(NOW + 30_001)
  expect(await getTOTP()).toBe(totp({ key: 'key', time: NOW - 3_600_000 + 30_001 }))

  const yesterday = NOW - 86_400_000
  jest.setSystemTime(yesterday)
  expect(await getTOTP()).toBe(totp({ key: 'key', time: yesterday - 3_600_000 }))
})

test('a refused metric is sent again with a code made afresh', async () => {
  storage.setItem('TOTP', 'stale')
  storage.setItem('NEXT_TOTP', String(NOW + 25_000))
  mockHttp.mockResolvedValueOnce({ status: 403, headers: {}, text: '' })
  const answers = LoggerMetric([{ url: 'https://api.test', method: 'POST', status: 200, duration: 450_000 }])
  await jest.advanceTimersByTimeAsync(6000)

  expect((await answers)?.[0]?.status).toBe(200)
  expect(posts().map(({ headers }) => headers?.['X-OTP'])).toEqual([
    'stale',
    totp({ key: 'key', time: NOW + 5000 }),
  ])
  expect(posts()[0].url).toBe('https://log.test/api/v1/mobile/metrics')
  expect(body(posts()[0])).toMatchObject({ tag: { appName: 'VUDIVER', environment: 'LIVE' }, value: 300 })
})

test('the device record names the customer, or a guest', async () => {
  expect(await getDeviceInfo()).toMatchObject({
    userId: 'GUEST',
    deviceLanguage: 'vn',
    deviceVersionPatch: '',
  })

  storage.setItem(CONST_STORAGE.USER_INFO, JSON.stringify({ phoneNumber: '0912345678' }))
  storage.setItem(CONST_STORAGE.INFO_DEVICE, JSON.stringify({ deviceId: 'd1', userId: 'old' }))
  expect(await getDeviceInfo()).toEqual({ deviceId: 'd1', userId: '0912345678' })

  storage.setItem(CONST_STORAGE.INFO_DEVICE, '{')
  expect(await getDeviceInfo()).toBeNull()
})
