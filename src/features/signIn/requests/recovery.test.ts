import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { serve, tokenEndpoint } from '@/testing/fakeServer'
import { openTestApp } from '@/testing/testApp'
import { verifyForgotCode } from './recovery'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: ReturnType<typeof openTestApp>
beforeEach(() => {
  app = openTestApp()
})

describe('a code in place of a forgotten password', () => {
  const verify = (username: string) =>
    app.dispatch(verifyForgotCode({ username, passwordOTP: '123456', passwordToken: 't' }))
  const forBiometry = () =>
    [CONST_STORAGE.BIOMETRIC_PASSWORD, CONST_STORAGE.BIOMETRIC_PHONE, CONST_STORAGE.BIOMETRY_KEY].map((key) =>
      storage.getItem(key),
    )

  test('is not even sent without a number', async () => {
    const errorReason = 'Vui lòng xác nhận lại số điện thoại'
    expect(await verify('')).toMatchObject({ error: { errorReason } })
  })

  test('changes nothing until the phone is bound; then biometric sign-in has to be set up again', async () => {
    setAccessApp({ update: { key: '0901', access_token: 'old', refresh_token: 'old' } })
    storage.setItem(CONST_STORAGE.BIOMETRIC_PHONE, '0901')
    const before = [getAccessApp(), forBiometry()]
    const body = { credential_stage: 'PASSWORD_FORGOT', access_token: 'new' }
    serve(() => ({ body: {} }))
    tokenEndpoint.mockReturnValue({ body })
    const errorReason = 'Lỗi khi xác nhận mã OTP, vui lòng thử lại!'
    expect(await verify('0901')).toMatchObject({ error: { errorReason } })
    expect([getAccessApp(), forBiometry()]).toEqual(before)

    tokenEndpoint.mockReturnValue({ body: { ...body, DeviceToken: 'device' } })
    await verify('0901')
    expect(getAccessApp()).toMatchObject({ access_token: 'new', deviceToken: 'device' })
    expect(getAccessApp().refresh_token).toBeUndefined()
    expect(forBiometry()).toEqual(['', '', ''])
  })
})
