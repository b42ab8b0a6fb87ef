import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { overlays } from '@/foundation/overlays/store'
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { endSession } from '@/network/session'
import { secureStore } from '@/platform/secureStore'
import { serve } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { gen_smart_otp, get_otp, getVoiceOTP, send_otp, updateRemaining } from './otp'
import { change_code, create_code } from './password'
import { forceDevice } from './recovery'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const FAILED = 'Lấy mã xác thực không thành công, vui lòng thử lại!'
const PHONE = '0912345678'

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

const answer = (record: unknown) => serve(({ operation }) => ({ body: { data: { [operation]: record } } }))
const request = () => app.state().OTPReducer.getSmartOTP

const LIMIT = 'Bạn đã nhận tối đa 6 mã xác thực'

test.each([
  [
    'a new code',
    { isError: false, expireTime: 90, remaining: 2 },
    { isSuccess: true, timeLeftOTP: 90, remaining: 2 },
  ],
  ['no request left, which the slice never tells', { expireTime: 90, remaining: 0 }, { remaining: 3 }],
  [
    'a refusal in the words of the server',
    { isError: true, message: LIMIT },
    { isError: true, msgError: LIMIT },
  ],
  ['a code without a validity', { expireTime: -1 }, { isError: true, msgError: FAILED, timeLeftOTP: -1 }],
  ['no answer', null, { isError: true, msgError: FAILED, remaining: 3 }],
])('a request for a code: %s', async (_name, record, expected) => {
  answer(record)
  await app.dispatch(gen_smart_otp(PHONE, 'SMS'))
  expect(request()).toMatchObject({ isFetching: false, typeOtp: 'SMS', ...expected })
  const isNew = !request().isError
  expect(storage.getItem(CONST_STORAGE.NUMBER_GET_OTP)).toBe(isNew ? PHONE : null)
  expect(Number(storage.getItem(CONST_STORAGE.TIME_GET_OTP)) > Date.now()).toBe(isNew)
})

test('a request without a channel begins with the counts that were set, and tells of one limit only', async () => {
  app.dispatch(updateRemaining({ remaining: 1, remainingVoice: 0 }))
  answer({ isError: true, message: 'Mã đã gửi' })
  await app.dispatch(get_otp(PHONE))
  expect(request()).toMatchObject({ msgError: FAILED, remaining: 1, remainingVoice: 3 })
  answer({ isError: true, message: 'Chỉ được lấy mã tối đa 3 lần' })
  await app.dispatch(get_otp(PHONE))
  expect(request().msgError).toBe('Chỉ được lấy mã tối đa 3 lần')
})

test.each([
  ['a refusal', { isError: true, message: LIMIT, expireTime: 0 }, LIMIT],
  ['an answer without a validity', { isError: false }, 'Lấy mã OTP không thành công, vui lòng thử lại!'],
])('a request for a voice call: %s is no new code', async (_name, record, msgError) => {
  answer(record)
  await app.dispatch(getVoiceOTP(PHONE))
  expect(request()).toMatchObject({ isError: true, msgError, voiceOTP: true, timeLeftOTP: -1 })
  expect(storage.getItem(CONST_STORAGE.TIME_GET_OTP)).toBeNull()
})

test('a late answer says nothing about a newer request', async () => {
  answer({ expireTime: 90 })
  const first = app.dispatch(gen_smart_otp(PHONE, 'SMS'))
  answer({ expireTime: 30 })
  await Promise.all([first, app.dispatch(gen_smart_otp('0987', 'SMS'))])
  expect(request().timeLeftOTP).toBe(30)
  expect(storage.getItem(CONST_STORAGE.NUMBER_GET_OTP)).toBe('0987')
})

test.each([
  ['without a number, and sends nothing', '', {}, FAILED, 0],
  ['without the token of the flow', PHONE, { expireTime: 90 }, FAILED, 1],
  [
    'by an error without a word',
    PHONE,
    { isError: true, expireTime: 90, passwordDeviceToken: 't' },
    FAILED,
    1,
  ],
  ['by a refusal', PHONE, { isError: true, message: LIMIT }, LIMIT, 1],
])('the move to this phone fails %s', async (_name, phone, record, errorReason, requests) => {
  const sent = answer(record)
  expect(await app.dispatch(forceDevice(phone, 'SMS'))).toMatchObject({ error: { errorReason } })
  expect(request()).toMatchObject({ isError: true, msgError: errorReason, timeLeftOTP: -1 })
  expect(sent).toHaveLength(requests)
  expect(storage.getItem(CONST_STORAGE.PASSWORD_TOKEN_DEVICE)).toBeNull()
})

test('a confirmation without a device token binds nothing', async () => {
  const before = getAccessApp()
  answer({ deviceToken: '{noop}', deviceStage: 'OTP_UPDATED' })
  await app.dispatch(send_otp('123456', PHONE))
  expect(app.state().OTPReducer.sendOTP).toMatchObject({
    isError: true,
    msgError: 'Xác thực không thành công. Bạn vui lòng thử lại.',
  })
  expect(getAccessApp()).toEqual(before)
  expect(app.hideLoader).toHaveBeenCalled()
})

describe('a new password', () => {
  test('stands, also when the phone refuses to keep it: the old one is forgotten then', async () => {
    const kept = new Map<string, string>()
    const set = jest
      .spyOn(secureStore, 'set')
      .mockImplementation(async (key, value) => void kept.set(key, value))
    jest.spyOn(secureStore, 'get').mockImplementation(async (key) => kept.get(key) ?? null)
    jest.spyOn(secureStore, 'delete').mockImplementation(async (key) => void kept.delete(key))

    answer('PASSWORD_UPDATED')
    await app.dispatch(create_code('first111', true))
    expect(getAccessApp().credential_stage).toBe('PASSWORD_UPDATED')
    expect([...kept.values()]).toContain('first111')

    set.mockRejectedValueOnce(new Error('cancelled'))
    await app.dispatch(change_code('second22', 'first111'))
    expect(app.state().codeReducer.changeCode.isSuccess).toBe(true)
    expect(overlays.get().toast?.text1).toBe('Đăng nhập với sinh trắc học đang tắt.')
    expect(kept.size).toBe(0)

    // Biometric sign-in is off, so a further change keeps nothing.
    await app.dispatch(change_code('third333', 'second22'))
    expect(kept.size).toBe(0)
  })

  test("of a customer who has signed out is not the next one's", async () => {
    answer('PASSWORD_UPDATED')
    const late = app.dispatch(create_code('first111'))
    endSession()
    await late
    expect(getAccessApp().credential_stage).toBe('')
  })

  test('that the server refuses changes nothing', async () => {
    answer(null)
    await app.dispatch(create_code('first111'))
    expect(app.state().codeReducer.createCode).toMatchObject({
      isError: true,
      msgError: 'Tạo mật khẩu không thành công, vui lòng thử lại!',
    })
    expect(getAccessApp().credential_stage).toBe('')
  })
})
