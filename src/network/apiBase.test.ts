import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setI18nConfig, translate } from '@/foundation/i18n'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { http } from '@/platform/http'
import { reachability } from '@/platform/reachability'
import { secureStore } from '@/platform/secureStore'
import { serve, silence } from '@/testing/fakeServer'
import { apiBase, fetchHTMLContent } from './apiBase'
import { endSession } from './session'

jest.mock('@/foundation/logging/logger')
jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/reachability', () => ({ reachability: { fetch: jest.fn() } }))

const tokenCall = { isCustomToken: true, isOauthenToken: true }
const setConnected = (isConnected: boolean) =>
  jest
    .mocked(reachability.fetch)
    .mockResolvedValue({ isConnected, isInternetReachable: null, type: 'ethernet', details: null })

beforeEach(() => {
  setI18nConfig('vi')
  setConnected(true)
  storage.setSItem(CONST_STORAGE.AUTHEN_KEY, 'Basic client')
  setAccessApp({ update: { access_token: 'customer', refresh_token: 'a b&c' } })
})

test('a refresh sends the stored token in a form, with the credential of the app', async () => {
  const sent = serve(() => ({ body: {} }))
  await apiBase('/token', 'POST', {}, { ...tokenCall, isRefreshToken: true })
  expect(sent[0]).toMatchObject({
    body: 'grant_type=refresh_token&refresh_token=a%20b%26c',
    headers: { Authorization: 'Basic client', 'content-type': 'application/x-www-form-urlencoded' },
  })
})

test('a JSON call carries the token only while there is one', async () => {
  const sent = serve(() => ({ body: { id: 1 } }))
  await expect(apiBase('/x', 'POST', { a: 1 })).resolves.toEqual({ id: 1 })
  setAccessApp({ keyRemove: ['access_token'] })
  await apiBase('/x', 'GET', {}, { params: { q: 'a b' } })

  expect(sent[0]).toMatchObject({
    body: '{"a":1}',
    headers: { Authorization: 'Bearer customer', language: 'vi' },
  })
  expect(sent[1].url).toBe('/x?q=a%20b')
  expect(sent[1].headers).not.toHaveProperty('Authorization')
  expect(sent[1].headers).not.toHaveProperty('language')
})

test('a `FormData` and `Headers` that a feature module has made are sent as they are', async () => {
  const sent = serve(() => ({ body: {} }))
  const form = new FormData()
  form.append('file', 'picture')
  const customHeader = new Headers({ Authorization: 'Basic module' })
  await apiBase('/upload', 'POST', form, { isCustomToken: true, customHeader })
  expect(jest.mocked(http).mock.lastCall?.[0].body).toBe(form)
  expect(sent[0].headers).toEqual({ authorization: 'Basic module' })
})

test('a refresh that one customer began is not sent with the token of the next', async () => {
  const sent = serve(() => ({ body: {} }))
  const refresh = apiBase('/token', 'POST', {}, { ...tokenCall, isRefreshToken: true })
  endSession()
  setAccessApp({ update: { refresh_token: 'of the next' } })
  await expect(refresh).rejects.toMatchObject({ code: 401 })
  expect(sent).toEqual([])
})

test('when the secure store fails, the credential of the app comes from the build settings', async () => {
  const sent = serve(() => ({ body: {} }))
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('Keystore operation failed'))
  await apiBase('/token', 'POST', {}, tokenCall)
  expect(sent[0].headers.Authorization).toMatch(/^Basic \w{40}$/)
})

test.each([
  [
    401,
    { error: 'invalid', error_description: 'd', errorReason: 'r' },
    { code: 401, error: 'invalid', errorReason: 'dr' },
  ],
  [500, {}, { code: 500, error: 'Lỗi Sever: ' }],
  [500, '<html>', { code: 0, errorReason: '' }],
  [200, { error: 'bad', error_description: 'why' }, { code: 1002, error: 'bad', errorReason: 'why' }],
])('an answer with status %i and %j fails', async (status, body, failure) => {
  serve(() => ({ status, body }))
  await expect(apiBase('/x', 'POST')).rejects.toMatchObject(failure)
})

test('an answer that is not JSON fails with the error of the parser, which is logged too', async () => {
  serve(() => ({ body: '<html>' }))
  await expect(apiBase('/x', 'POST')).rejects.toThrow(SyntaxError)
  expect(LoggerWSInfo).toHaveBeenLastCalledWith('API_REQUEST', 'ERROR', expect.stringContaining('JSON'))
})

test('an answer without content gives nothing, a page its text', async () => {
  serve(() => ({ status: 204, body: '' }))
  await expect(apiBase('/x', 'POST')).resolves.toBeUndefined()
  serve(() => ({ body: '<p>bill</p>' }))
  await expect(fetchHTMLContent('/x', 'GET')).resolves.toBe('<p>bill</p>')
})

test('offline nothing is sent', async () => {
  setConnected(false)
  const sent = serve(() => ({ body: {} }))
  await expect(apiBase('/x', 'POST')).rejects.toMatchObject({ code: 1400 })
  expect(sent).toHaveLength(0)
})

test('an abort ends the call, before and while it runs', async () => {
  serve(() => silence)
  const controller = new AbortController()
  const running = apiBase('/x', 'POST', {}, { signal: controller.signal })
  setTimeout(() => controller.abort(), 20)
  await expect(running).rejects.toEqual({ code: 1003, error: 'AbortError', errorReason: 'AbortError' })
  await expect(apiBase('/x', 'POST', {}, { signal: controller.signal })).rejects.toMatchObject({
    code: 1003,
    error: '',
  })
})

test('after a time-out the gateway is asked, to tell a slow service from a bad connection', async () => {
  serve(() => silence)
  const text = translate('fetchAPI.error_time_out_withConnected')
  await expect(apiBase('/x', 'POST', {}, { _timeout: 10 })).rejects.toMatchObject({ code: 1001, error: text })

  const answer = jest.mocked(http).getMockImplementation()
  let checks = 0
  jest.mocked(http).mockImplementation(async (request) => {
    if (request.url.endsWith('appping.html') && checks++ > 0) throw new Error('Network request failed')
    return answer?.(request) as ReturnType<typeof http>
  })
  await expect(apiBase('/x', 'POST', {}, { _timeout: 10 })).rejects.toMatchObject({ code: 1408 })
})
