import { recordRequest, startMetric, stopMetric } from './recorder'

const mockSend = jest.fn()
jest.mock('./metricLogger', () => ({ LoggerMetric: (records: unknown) => mockSend(records) }))

test('requests to the given hosts are measured, until the measuring ends', () => {
  jest.useFakeTimers()
  const request = (url: string) => ({ url, method: 'GET', status: 200, duration: 5 })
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
  jest.useRealTimers()
})
