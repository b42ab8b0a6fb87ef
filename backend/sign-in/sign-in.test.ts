/** @jest-environment node */
import { call, startPhone, token } from '../testing'

const SIGN_IN_CODE =
  'mutation sendSMSOTP($typeOTP: String) { sendSMSOTP(typeOTP: $typeOTP) { isError message expireTime remaining } }'
const VERIFY = 'mutation verifyOTP($otp: String!) { verifyOTP(otp: $otp) { deviceToken deviceStage } }'
const WHO = 'query customerInfo { customerInfo { MOBILE FULLNAME } }'

test('a new number needs a one-time code before it may read anything', async () => {
  const phone = startPhone()
  const grant = await token(phone, { username: '0933000111', password: '' })
  expect(grant).toMatchObject({ credential_stage: 'INITIAL', DeviceToken: '{noop}', refresh_token: '' })
  phone.accessToken = grant.access_token
  expect((await call(phone, WHO)).errors[0].message).toBe('error.security.device.stage.unauthorized')

  expect((await call(phone, SIGN_IN_CODE, { typeOTP: 'SMS' })).data.sendSMSOTP).toEqual({
    isError: false,
    message: '',
    expireTime: 120,
    remaining: 2,
  })
  const verified = await call(phone, VERIFY, { otp: phone.lastCode() })
  expect(verified.data.verifyOTP.deviceStage).toBe('OTP_UPDATED')
  phone.deviceToken = verified.data.verifyOTP.deviceToken
  expect((await call(phone, WHO)).data.customerInfo).toEqual({ MOBILE: '0933000111', FULLNAME: '' })

  // From now on the number alone is enough, but only on this phone.
  const again = { username: '0933000111', password: '', DeviceToken: phone.deviceToken }
  expect(await token(phone, again)).toMatchObject({ credential_stage: 'OTP_UPDATED' })
  expect(await token({ ...phone, deviceId: 'stolen' }, again)).toMatchObject({
    error_description: 'error.security.device.failure',
  })
})
