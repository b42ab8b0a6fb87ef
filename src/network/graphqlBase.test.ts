import { parse } from 'graphql'
import { setI18nConfig, translate } from '@/foundation/i18n'
import { http } from '@/platform/http'
import { reachability } from '@/platform/reachability'
import { serve, silence } from '@/testing/fakeServer'
import { graphqlBase } from './graphqlBase'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/reachability', () => ({ reachability: { fetch: jest.fn() } }))

const query = parse('query getList { getList { id } }')

const setConnected = (isConnected: boolean | null) =>
  jest
    .mocked(reachability.fetch)
    .mockResolvedValue({ isConnected, isInternetReachable: null, type: 'wifi', details: null })

setI18nConfig('vi')
beforeEach(() => setConnected(true))

test('offline, the call fails at once and nothing leaves the device', async () => {
  serve(() => ({ body: {} }))
  jest.mocked(http).mockClear()
  setConnected(false)
  await expect(graphqlBase('query', query)).rejects.toEqual({
    code: 1400,
    error: 'Lỗi mạng',
    errorReason: 'Vui lòng kiểm tra lại mạng di động hoặc WIFI.',
  })
  expect(http).not.toHaveBeenCalled()
})

test('a connection that is not known yet counts as one', async () => {
  setConnected(null)
  serve(() => ({ body: { data: { getList: { id: 1 } } } }))
  await expect(graphqlBase('query', query)).resolves.toEqual({ getList: { id: 1 } })
})

const errors = [{ message: 'a' }, { message: 'b' }]
test.each([
  [
    'errors beside data',
    200,
    { data: { getList: null }, errors },
    1002,
    'GraphQL error',
    '[GraphQL error]: Message: b\n',
  ],
  ['an empty list of errors', 200, { data: { getList: null }, errors: [] }, 1002, 'GraphQL error', ''],
  ['no data', 200, { data: null }, -1, 'Lỗi không xác định', 'Hiện tại không có dữ liệu trả về'],
  ['a missing page', 404, { error: 'x' }, 1404, 'Network[404]', translate('fetchAPI.error_server')],
  ['a described error', 403, { error: 'x', error_description: 'y' }, 403, 'x', 'y'],
  ['an error without description', 500, { error: 'x' }, 500, 'Lỗi', translate('fetchAPI.error_get_data')],
  ['a page of a proxy', 502, '<html>', -1, 'error', 'The answer with status 502 is not JSON'],
])('an answer with %s', async (_name, status, body, code, error, errorReason) => {
  serve(() => ({ status, body }))
  await expect(graphqlBase('query', query)).rejects.toEqual({ code, error, errorReason })
})

test('without an answer, the failure tells whether the phone is online', async () => {
  serve(() => new Error('Network request failed'))
  await expect(graphqlBase('query', query)).rejects.toEqual({
    code: -1,
    error: 'Timeout exceeded',
    errorReason: 'Timeout exceeded',
  })
  serve(() => {
    setConnected(false)
    return new Error('Network request failed')
  })
  await expect(graphqlBase('query', query)).rejects.toMatchObject({ code: 1400 })
})

test('when the gateway is silent too, the text of a time-out asks the customer to check the Wi-Fi', async () => {
  jest.mocked(http).mockImplementation(async ({ url }) => {
    if (url.endsWith('/appping.html')) throw new Error('Network request failed')
    return silence
  })
  await expect(graphqlBase('query', query, {}, { timeout: 10 })).rejects.toEqual({
    code: 1408,
    error: 'Network[408]',
    errorReason: translate('fetchAPI.error_time_out_withConnectedWifi'),
  })
})

test('a query sent as a mutation goes out as what it is', async () => {
  const sent = serve(() => ({ body: { data: { getList: { id: 1 } } } }))
  await expect(graphqlBase('mutation', query)).resolves.toEqual({ getList: { id: 1 } })
  expect(sent[0].body).toContain('query getList')
})

test('the update of a mutation gets the answer', async () => {
  serve(() => ({ body: { data: { save: true } } }))
  const mutationUpdate = jest.fn()
  await graphqlBase('mutation', parse('mutation save { save }'), {}, null, undefined, { mutationUpdate })
  expect(mutationUpdate.mock.lastCall[1]).toMatchObject({ data: { save: true } })
})
