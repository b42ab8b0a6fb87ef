/*
 * Calls `apiBase` over a mocked `http` and checks both the request that goes out and the result or
 * error that comes back. `serve` sets the answer and `sent` reads the first request. Errors are
 * compared as a record of `code`, `errorReason` and `message`. Log lines travel through the same
 * mock, so the logging test picks them out by their host.
 */
import { LoggerMobile } from '@/krv-sdk/metric/metricLogger'
import type { HttpRequest } from '@/platform/http/types'
import { apiBase, type KitRequestOptions } from './apiBase'
import { customErrorFromService } from './errors'

// The other settings stay real; the log host gets a name that the last test can recognise.
jest.mock('@/platform/settings', () => ({
  settings: { ...jest.requireActual('@/platform/settings').settings, LOG_SERVICE_HOST: 'https://log.test' },
}))

const mockHttp = jest.fn()
// The arrow function looks up `mockHttp` at the time of a call. Jest lifts this mock above the
// imports, so handing over `mockHttp` directly would read it before it is set.
jest.mock('@/platform/http', () => ({ http: (request: HttpRequest) => mockHttp(request) }))

const URL = 'https://api.test/latest'
const UNKNOWN = 'Không xác định được lỗi vui lòng thử lại sau'
const CONNECTION = 'Lỗi kết nối mạng. Vui lòng kiểm tra lại'
const PARSING = 'Xảy ra lỗi trong quá trình lấy dữ liệu. Xin vui lòng thử lại sau.'
const SERVER = 'Sever đang bảo trì hoặc đang mất kết nối. Vui lòng thử lại sau!'

/**
 * A string goes out as it is, which allows answers that are not JSON, such as '<html>' or an empty
 * one; anything else is turned into JSON.
 */
const serve = (status: number, body: unknown) =>
  mockHttp.mockResolvedValue({
    status,
    headers: {},
    text: typeof body === 'string' ? body : JSON.stringify(body),
  })
const sent = () => mockHttp.mock.calls[0][0]

// The reset drops earlier requests, on which `sent` relies, as well as answers set by the test
// before. A test that calls no `serve` gets a good answer.
beforeEach(() => {
  mockHttp.mockReset()
  serve(200, { object: 1 })
})

// With `isCustomToken` the language and `Accept` headers are absent. The form row shows that the
// content type given by the caller also decides how the body is written: `name=a%20b` in place of
// JSON.
test.each<[string, KitRequestOptions, Record<string, string>, string]>([
  [
    'a look-up with an empty credential',
    { isCustomToken: true, isOauthenToken: true },
    { Authorization: '', 'content-type': 'application/json' },
    '{"name":"a b"}',
  ],
  [
    'a JSON call without a language',
    { access_token: 'abc', deviceToken: 'd1' },
    {
      Authorization: 'Bearer abc',
      language: '',
      deviceToken: 'd1',
      Accept: 'application/json',
      'content-type': 'application/json',
    },
    '{"name":"a b"}',
  ],
  [
    'a form with headers of the caller',
    { isCustomToken: true, customHeader: { 'Content-Type': 'application/x-www-form-urlencoded' } },
    { 'Content-Type': 'application/x-www-form-urlencoded' },
    'name=a%20b',
  ],
])('%s', async (_name, options, headers, body) => {
  expect(await apiBase(URL, 'POST', { name: 'a b' }, options)).toEqual({ object: 1 })
  expect(sent()).toMatchObject({ url: URL, method: 'POST', body })
  // `toEqual` also fails on an additional header, which `toMatchObject` would let through.
  expect(sent().headers).toEqual(headers)
})

test('a GET call sends its parameters in the address', async () => {
  // The "&" within the value must be escaped, or it would start another parameter.
  await apiBase(URL, 'GET', {}, { params: { name: 'a&b' } })
  expect(sent()).toMatchObject({ url: `${URL}?name=a%26b`, body: undefined })
})

// A body that cannot be read outweighs the status: '<html>' with 502 gives the parsing text, while
// `{}` with 500 gives the server text. Status 200 is no guarantee either, as `error: true` fails
// with its `toastMessage`.
test.each([
  [204, '', 1001, 'Hệ thống gặp sự cố khi xử lý dữ liệu vui lòng thử lại'],
  [200, '<html>', 1001, PARSING],
  [502, '<html>', 1001, PARSING],
  [500, {}, 1001, SERVER],
  [
    400,
    { error: 'invalid_grant', error_description: 'x', errorReason: ' Sai mã' },
    1001,
    'invalid_grant Sai mã',
  ],
  [400, { errorReason: 'Ops! Unknow error occurred: 7' }, 1001, SERVER],
  [404, {}, 1002, UNKNOWN],
  [200, { error: true, toastMessage: 'Không có' }, 1001, 'Không có'],
  [200, 'null', 1001, 'Đã gặp sự cố khi xử lí dữ liệu từ hệ thống vui lòng thử lại'],
])('an answer %s %j fails with %s', async (status, body, code, text) => {
  serve(status, body)
  await expect(apiBase(URL, 'POST', {})).rejects.toEqual({ code, errorReason: text, message: text })
})

test('an expired token is told apart', async () => {
  // Unlike the answers above, this one keeps its status as the code, and the server's two fields
  // stay separate in place of one text used twice.
  serve(401, { error: 'invalid_token', error_description: 'expired' })
  await expect(apiBase(URL, 'POST', {})).rejects.toEqual({
    code: 401,
    errorReason: 'invalid_token',
    message: 'expired',
  })
})

test('a lost connection, an abort and silence', async () => {
  mockHttp.mockRejectedValueOnce(new Error('Network request failed'))
  await expect(apiBase(URL, 'POST', {})).rejects.toMatchObject({ code: 1001, errorReason: CONNECTION })

  // This promise never settles, so nothing but the timeout of 5 ms can end the call. It stays in
  // place for the aborted calls below.
  mockHttp.mockReturnValue(new Promise(() => {}))
  await expect(apiBase(URL, 'POST', {}, { _timeout: 5 })).rejects.toMatchObject({
    code: 1002,
    errorReason: UNKNOWN,
  })

  const abort = new AbortController()
  const running = apiBase(URL, 'POST', {}, { signal: abort.signal })
  abort.abort()
  await expect(running).rejects.toMatchObject({ code: 1002 })

  // Clears the recorded calls but keeps the silent answer, so the last check counts just the call
  // whose signal was aborted beforehand. That one fails with 1001 and sends nothing, whereas an
  // abort on the way gives 1002.
  mockHttp.mockClear()
  await expect(apiBase(URL, 'POST', {}, { signal: abort.signal })).rejects.toMatchObject({
    code: 1001,
    message: 'Signal Aborted',
  })
  expect(mockHttp).not.toHaveBeenCalled()
})

// Covers a failure that is missing, one that is no error object and one with an empty message.
test.each([undefined, 'a text', new Error('')])('a failure without a message (%s) is unknown', (failure) =>
  expect(customErrorFromService(failure)).toEqual({ code: 1002, errorReason: UNKNOWN, message: UNKNOWN }),
)

test('logging a call names its caller, hides its tokens and keeps the rest of the identity', async () => {
  const { configure } = jest.requireActual('@/krv-sdk/metric/metricLogger')
  // The app's name and version are set before the call. The user that the call adds must join
  // them, not replace them, and must still be there for the later line.
  configure({ appName: 'VUDIVER', version: '1.0' })
  serve(200, { access_token: 'secret', size: 3 })
  await apiBase(URL, 'POST', {}, { enableLogger: true, userName: '0912345678' })
  await LoggerMobile('later line')

  const lines = mockHttp.mock.calls.map(([request]) => request).filter(({ url }) => url.includes('log.test'))
  expect(lines).toHaveLength(2)
  for (const { body } of lines)
    expect(JSON.parse(body)).toMatchObject({ appName: 'VUDIVER', version: '1.0', userId: '0912345678' })
  // Parsed twice because an entry of `logs` is itself JSON text within the JSON body. The token is
  // masked while `size` stays readable.
  expect(JSON.parse(JSON.parse(lines[0].body).logs[0])).toEqual({ apiURL: URL, access_token: '***', size: 3 })
})
