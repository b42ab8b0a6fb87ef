import type { HttpRequest, HttpResponse } from '@/platform/http/types'
import { configure, configureInfoDevice, LoggerMetric, LoggerMobile } from './metricLogger'
import { totp } from './totp'

const LOG_URL = 'https://log.test/api/v1/mobile/log'
const TIME_URL = 'https://time.test/api/timezone/Asia/Ho_Chi_Minh'

jest.mock('@/platform/settings', () => ({
  settings: {
    LOG_SERVICE_HOST: 'https://log.test',
    WORLD_TIME_URL: 'https://time.test',
    LOG_SERVICE_OTP_KEY: 'key',
  },
}))

const mockHttp = jest.fn<Promise<HttpResponse>, [HttpRequest]>()
jest.mock('@/platform/http', () => ({ http: (request: HttpRequest) => mockHttp(request) }))

const answer = (status: number, text = ''): HttpResponse => ({ status, headers: {}, text })

/** The log service answers with these statuses, the last one for ever. */
function serve(...statuses: number[]) {
  mockHttp.mockImplementation(async ({ url }) => {
    if (url === TIME_URL) return answer(200, JSON.stringify({ unixtime: Date.now() / 1000 }))
    return answer((statuses.length > 1 ? statuses.shift() : statuses[0]) ?? 200)
  })
}

const posts = () => mockHttp.mock.calls.map(([request]) => request).filter(({ url }) => url === LOG_URL)
const lastRecord = () => JSON.parse(posts().at(-1)?.body as string)

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  mockHttp.mockReset()
  serve(200)
})
afterEach(() => jest.useRealTimers())

test('a log line names the app and the device, and carries its arguments', async () => {
  configure({ appName: 'VUDIVER', environment: 'DEV' })
  configureInfoDevice({ deviceId: 'd1', environment: 'LIVE' })
  void LoggerMobile('FCM', { size: 5 }, [1, 2], 7, null, new Date(0), { access_token: 'secret' })
  await jest.advanceTimersByTimeAsync(100)

  expect(Object.entries(lastRecord())).toEqual([
    ['appName', 'VUDIVER'],
    ['version', ''],
    ['environment', 'LIVE'],
    ['deviceId', 'd1'],
    ['logTime', '1700000000000'],
    ['logs', ['FCM', '{"size":5}', [1, 2], 7, null, '1970-01-01T00:00:00.000Z', '{"access_token":"***"}']],
  ])
})

test('a refused log line is sent again every 5 s, each time with a new code', async () => {
  serve(403, 403, 403, 200)
  void LoggerMobile('line')
  await jest.advanceTimersByTimeAsync(60_000)

  expect(posts().map(({ headers }) => headers?.['X-OTP'])).toEqual(
    [0, 5, 10, 15].map((seconds) => totp({ key: 'key', time: 1_700_000_000_000 + seconds * 1000 })),
  )
})

test('a log line that is always refused is given up', async () => {
  serve(403)
  void LoggerMobile('line')
  await jest.advanceTimersByTimeAsync(3_600_000)
  expect(posts()).toHaveLength(10)
  expect(jest.getTimerCount()).toBe(0)
})

test.each([
  ['cannot be reached', () => Promise.reject(new Error('Network request failed'))],
  ['refuses', async () => answer(500, '{ "unixtime": 1 }')],
  ['answers with a page', async () => answer(200, '<html>')],
  ['never answers', () => new Promise<HttpResponse>(() => {})],
])('when the time service %s, the code is made from the clock of the device', async (_case, askTime) => {
  mockHttp.mockImplementation(({ url }) => (url === TIME_URL ? askTime() : Promise.resolve(answer(200))))
  void LoggerMobile()
  await jest.advanceTimersByTimeAsync(3100)
  const [{ headers, body }] = posts()
  expect(headers?.['X-OTP']).toBe(totp({ key: 'key', time: 1_700_000_000_000 }))
  expect(JSON.parse(body as string).logs).toEqual([])
})

test('logging never fails, neither for a lost connection nor for a record that holds itself', async () => {
  const endless: { self?: unknown } = {}
  endless.self = endless
  await expect(LoggerMobile(endless)).resolves.toBeUndefined()
  expect(posts()).toHaveLength(0)

  mockHttp.mockRejectedValue(new Error('Network request failed'))
  const line = LoggerMobile('line')
  await jest.advanceTimersByTimeAsync(60_000)
  await expect(line).resolves.toBeUndefined()
  expect(posts()).toHaveLength(1)
})

test('six timings leave at once and the seventh 3 s later; a lost one leaves its place empty', async () => {
  mockHttp.mockRejectedValueOnce(new Error('Network request failed'))
  const request = { url: 'https://host.test/?token=secret', method: 'GET', status: 200, duration: 73_000 }
  const answers = LoggerMetric(Array.from({ length: 7 }, () => request))

  await jest.advanceTimersByTimeAsync(100)
  expect(posts()).toHaveLength(6)
  expect(posts()[0].headers?.['X-OTP']).toBe('-1')
  expect(lastRecord()).toMatchObject({
    tag: { url: 'https://host.test/?token=***', gqlOperation: '' },
    value: 50,
  })

  await jest.advanceTimersByTimeAsync(3100)
  expect(posts()).toHaveLength(7)
  expect((await answers)?.map((one) => one?.status)).toEqual([undefined, 200, 200, 200, 200, 200, 200])
})
