import { recordRequest, startMetric, stopMetric } from './recorder'

const mockSend = jest.fn()
jest.mock('./metricLogger', () => ({ LoggerMetric: (records: unknown) => mockSend(records) }))

const request = (url: string, status = 200) => ({ url, method: 'GET', status, duration: 5 })

beforeEach(() => {
  jest.useFakeTimers()
  mockSend.mockReset()
})
afterEach(() => {
  stopMetric()
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('requests to the given hosts are measured, until the measuring ends', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0)
  const own = request('https://api.test:8443/graphql')
  startMetric(['api.test'])
  recordRequest(own)
  recordRequest(request('https://elsewhere.test/?from=api.test'))
  jest.runAllTimers()
  expect(mockSend.mock.calls).toEqual([[[own]]])

  recordRequest(own)
  stopMetric()
  recordRequest(own)
  jest.runAllTimers()
  expect(mockSend).toHaveBeenCalledTimes(1)
})

test('one in ten successful requests is measured, and each that failed', () => {
  let lot = 0
  jest.spyOn(Math, 'random').mockImplementation(() => (lot++ % 100) / 100)
  const failed = request('https://api.test/graphql', 502)
  startMetric(['api.test'])
  for (let sent = 0; sent < 100; sent++) recordRequest(request('https://api.test/graphql'))
  recordRequest(failed)
  jest.runAllTimers()
  const [records] = mockSend.mock.calls[0]
  expect(records).toHaveLength(11)
  expect(records).toContainEqual(failed)
})
