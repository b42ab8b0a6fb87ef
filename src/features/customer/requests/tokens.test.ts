import { get_oauth_tokenV2, resetLogin } from '@/features/signIn/requests/signIn'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { type AccessApp, getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { deviceInfo } from '@/platform/deviceInfo'
import { secureStore } from '@/platform/secureStore'
import { serve, tokenEndpoint } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import {
  daysLeftUntilExpirationToken,
  isEmptyPassword,
  isTokenExpiringSoon,
  refreshOAuthService,
  refreshToken,
  type TokenAnswer,
} from './tokens'

jest.mock('@/krv-sdk/metric/metricLogger')
jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const ANSWER: TokenAnswer = {
  access_token: 'new',
  credential_stage: 'PASSWORD_UPDATED',
  expires_in: 90,
  refresh_token: 'refresh-new',
  DeviceToken: 'device-new',
}
const STORED: AccessApp = {
  key: '0901',
  access_token: 'old',
  refresh_token: 'refresh-old',
  deviceToken: 'device-old',
  expires_in: 10,
}

let app: ReturnType<typeof openTestApp>

beforeEach(() => {
  app = openTestApp()
  serve(() => ({ body: {} }))
  tokenEndpoint.mockReset().mockReturnValue({ body: ANSWER })
  setAccessApp({ update: STORED })
})

const grant = (phone: string, answer: TokenAnswer) => {
  tokenEndpoint.mockReturnValue({ body: answer })
  return app.dispatch(get_oauth_tokenV2(phone, 'secret'))
}

test('the form has its fields in order, and the device token only for its own number', async () => {
  jest.spyOn(deviceInfo, 'getDeviceName').mockResolvedValue('Máy của Lan')
  await app.dispatch(get_oauth_tokenV2('0912'))
  await app.dispatch(get_oauth_tokenV2('0912'))
  const [first, second] = tokenEndpoint.mock.calls.map(([{ body }]) => body)
  const name = encodeURIComponent('Máy của Lan')
  expect(first).toBe(
    `grant_type=password&username=0912&password=&device_id=${deviceInfo.uniqueId}&deviceName=${name}&patchVersion=&version=2.0`,
  )
  expect(second).toBe(`${first}&DeviceToken=device-new`)
})

test('log lines name the number that has signed in', async () => {
  await grant('0912', ANSWER)
  expect(configureInfoDevice).toHaveBeenLastCalledWith({ userId: '0912' })
})

const bare = { refresh_token: undefined, DeviceToken: undefined }

test.each<[string, string, TokenAnswer, Partial<AccessApp>, boolean]>([
  ['the same number keeps what the answer lacks', '0901', bare, STORED, true],
  ['another number keeps nothing', '0912', bare, {}, true],
  [
    '"{noop}" is no device token',
    '0901',
    { DeviceToken: '{noop}' },
    { ...STORED, refresh_token: 'refresh-new' },
    false,
  ],
  [
    'a sign-in under way ends the old one',
    '0901',
    { refresh_token: '' },
    { deviceToken: 'device-new', refresh_token: '' },
    false,
  ],
])('%s', async (_name, phone, change, expected, isNewAccount) => {
  expect(await grant(phone, { ...ANSWER, ...change })).toBe(true)
  const { key, access_token, refresh_token, deviceToken } = getAccessApp()
  expect([key, access_token, refresh_token, deviceToken]).toEqual([
    phone,
    'new',
    expected.refresh_token,
    expected.deviceToken,
  ])
  expect(app.state().loginReducer.isNewAccount).toBe(isNewAccount)
})

test('an answer that lacks a part signs nobody in', async () => {
  const before = getAccessApp()
  expect(await grant('0912', { ...ANSWER, expires_in: undefined })).toBe(false)
  expect(getAccessApp()).toEqual(before)
  expect(app.state().loginReducer.msgError).toBe(
    'Tiến trình xác thực thông tin bị lỗi. Vui lòng thử lại sau ít phút!',
  )
})

test('an answer for a number that the customer has left is dropped', async () => {
  const left = grant('0912', ANSWER)
  app.dispatch(resetLogin())
  expect(await left).toBe(false)
  expect(getAccessApp().key).toBe('0901')
})

test('a phone that refuses to keep the password refuses the sign-in; one that keeps it knows whose it is', async () => {
  const signIn = () => app.dispatch(get_oauth_tokenV2('0912', 'secret', true))
  expect(await signIn()).toBe(false)
  expect(getAccessApp().key).toBe('0901')

  const set = jest.spyOn(secureStore, 'set').mockResolvedValue()
  expect(await signIn()).toBe(true)
  expect(set).toHaveBeenCalledWith(
    'c6msiab_l8rq',
    'secret',
    expect.objectContaining({ prompt: expect.any(String) }),
  )
  expect(storage.getItem(CONST_STORAGE.BIOMETRIC_PHONE)).toBe('0912')
})

test('whether a number needs a password is asked without the device token of another', async () => {
  const isOpen = (phone: string) => app.dispatch(isEmptyPassword(phone))
  expect([await isOpen('0912'), await isOpen('0901')]).toEqual([true, true])
  const [other, own] = tokenEndpoint.mock.calls.map(([{ body }]) => new URLSearchParams(body))
  expect([other.get('DeviceToken'), own.get('DeviceToken')]).toEqual([null, 'device-old'])
  expect(getAccessApp().access_token).toBe('old')
})

test('a token refresh that does not name the credential stage leaves it as it was', async () => {
  setAccessApp({ update: { credential_stage: 'OTP_UPDATED' } })
  tokenEndpoint.mockReturnValue({ body: { access_token: 'new', expires_in: 90 } })
  expect(await app.dispatch(refreshToken())).toBe(true)
  expect(getAccessApp()).toMatchObject({ access_token: 'new', credential_stage: 'OTP_UPDATED' })
})

test.each<[string, object, AccessApp, string | undefined]>([
  ['without a new refresh token keeps the old one', { access_token: 'new' }, { access_token: 'new' }, 'new'],
  ['without an access token changes nothing', { refresh_token: 'x', expires_in: 5 }, {}, undefined],
])('a refresh %s', async (_name, body, change, resolved) => {
  tokenEndpoint.mockReturnValue({ body })
  expect(await refreshOAuthService()).toBe(resolved)
  expect(getAccessApp()).toEqual({ ...getAccessApp(), ...STORED, ...change })
})

test('the lifetimes of tokens are counted in whole days', () => {
  const days = (count: number) => count * 86_400
  expect([days(7) - 1, days(7)].map(isTokenExpiringSoon)).toEqual([true, false])
  expect([days(30) - 1, days(30)].map(daysLeftUntilExpirationToken)).toEqual([29, 30])
})
