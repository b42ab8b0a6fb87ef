/** What the three flows with a one-time code have in common, against the local back-end. */
import { updateUserInfo } from '@/features/customer/requests/customer'
import { claimNumber } from '@/features/customer/requests/tokens'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { eventsTracker } from '@/foundation/logging/tracker'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { links } from '@/platform/links'
import { serve } from '@/testing/fakeServer'
import { startLocalBackend } from '@/testing/localBackend'
import { openTestApp } from '@/testing/testApp'
import { receiveCall } from '../../../../backend/signIn/codes'
import { enterApp, goOnAfterCode } from './enterApp'
import { confirmFlowCall, confirmFlowCode, requestFlowCode } from './flows'
import { get_oauth_tokenV2 } from './signIn'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const [ANH, BAO, NHUNG] = ['0901234567', '0912345678', '0987654321']

let app: ReturnType<typeof openTestApp>
let backend: ReturnType<typeof startLocalBackend>

beforeEach(() => {
  app = openTestApp()
  backend = startLocalBackend()
})

const soon = () => new Promise((resolve) => setTimeout(resolve, 50))

test.each([
  ['forgot', ANH],
  ['force', NHUNG],
] as const)('%s: a code that is submitted twice is sent once', async (flow, phone) => {
  await app.dispatch(requestFlowCode(flow, phone))
  const confirm = () => app.dispatch(confirmFlowCode(flow, phone, backend.lastCode()))
  backend.exchanges.length = 0
  expect(await Promise.all([confirm(), confirm()])).toEqual([{ data: true }, {}])
  expect(await confirm()).toEqual({ data: true })
  expect(backend.exchanges).toHaveLength(1)
})

test('a code whose token is gone is not sent', async () => {
  await app.dispatch(requestFlowCode('forgot', ANH))
  storage.deleteKeys([CONST_STORAGE.PASSWORD_TOKEN])
  backend.exchanges.length = 0
  const { error } = await app.dispatch(confirmFlowCode('forgot', ANH, backend.lastCode()))
  expect(error?.errorReason).toBe('Mã OTP bị lỗi.')
  expect(backend.exchanges).toEqual([])
})

test.each([
  ['login', BAO, 'LOGIN', []],
  ['forgot', ANH, 'FORGOT_PASSWORD', ['VERIFY_FAIL_FORGOT_PASSWORD_CALLER_OTP']],
] as const)('%s: a call is reported once when it has come in', async (flow, phone, event, failures) => {
  jest.spyOn(links, 'open').mockResolvedValue()
  if (flow === 'login') await app.dispatch(get_oauth_tokenV2(phone))
  const track = jest.spyOn(eventsTracker, 'track')
  await app.dispatch(requestFlowCode(flow, phone, 'CALLER_OTP'))
  await app.dispatch(confirmFlowCall(flow, phone))
  receiveCall(backend.world, phone)
  await app.dispatch(confirmFlowCall(flow, phone))
  await app.dispatch(confirmFlowCall(flow, phone))
  expect(track.mock.calls.map(([name]) => name)).toEqual([
    `GENERATE_SUCCESS_${event}_CALLER_OTP`,
    ...failures,
    `VERIFY_SUCCESS_${event}_CALLER_OTP`,
  ])
})

test.each([
  ['moves to this phone', 'force', NHUNG, async () => claimNumber(NHUNG)],
  ['has a forgotten password', 'forgot', ANH, () => app.dispatch(get_oauth_tokenV2(ANH))],
] as const)('a late proof of one number proves no other that %s', async (_name, flow, next, turn) => {
  jest.spyOn(links, 'open').mockResolvedValue()
  await app.dispatch(get_oauth_tokenV2(BAO))
  await app.dispatch(requestFlowCode('login', BAO, 'CALLER_OTP'))
  receiveCall(backend.world, BAO)
  const letGo = backend.hold('verifyOTP')
  const late = app.dispatch(confirmFlowCall('login', BAO))
  await soon()

  await turn()
  const before = getAccessApp()
  await app.dispatch(requestFlowCode(flow, next))
  letGo()
  expect(await late).toEqual({})
  expect(getAccessApp()).toEqual(before)
  expect(await app.dispatch(confirmFlowCode(flow, next, backend.lastCode()))).toEqual({ data: true })
})

test('a typed code is sent although an earlier question about a call has no answer yet', async () => {
  jest.spyOn(links, 'open').mockResolvedValue()
  await app.dispatch(requestFlowCode('forgot', ANH, 'CALLER_OTP'))
  const letGo = backend.hold('/oauth/token')
  const late = app.dispatch(confirmFlowCall('forgot', ANH))
  await soon()
  await app.dispatch(requestFlowCode('forgot', ANH))
  expect(await app.dispatch(confirmFlowCode('forgot', ANH, backend.lastCode()))).toEqual({ data: true })
  letGo()
  expect(await late).toEqual({})
  expect(app.state().OTPReducer.sendOTP.isSuccess).toBe(true)
})

test('whoever comes in is not greeted by the name of the customer before', async () => {
  await app.dispatch(updateUserInfo({ customerId: 7, fullName: 'Nguyễn Minh Anh', phoneNumber: ANH }))
  backend.network.isDown = true
  void app.dispatch(enterApp({ phoneNumber: ANH }))
  expect(getCustomer().fullName).toBe('Nguyễn Minh Anh')
  void app.dispatch(enterApp({ phoneNumber: BAO }))
  expect(getCustomer()).toMatchObject({ customerId: '', fullName: '', phoneNumber: BAO })
  expect(app.state().userReducer.userInfo).toMatchObject({ fullName: '', phoneNumber: BAO })
})

test('a new customer has a till code although the record lacks the number', async () => {
  serve(({ operation }) => ({
    body: { data: { [operation]: { CUSTOMERID: '9', FULLNAME: null, MOBILE: null } } },
  }))
  expect(await app.dispatch(goOnAfterCode(BAO))).toEqual({ data: 'details' })
  expect(getCustomer().phoneNumber).toBe(BAO)
})
