/** @jest-environment node */
import { call, type Phone, signIn, startPhone, token } from '../testing'

const ASK = `mutation sendSMSOTP($typeOTP: String) {
  sendSMSOTP(typeOTP: $typeOTP) { isError message expireTime remaining }
}`
const VERIFY = 'mutation verifyOTP($otp: String!) { verifyOTP(otp: $otp) { deviceToken deviceStage } }'
const WHO = 'query customerInfo { customerInfo { MOBILE } }'

const reasonOf = (answer: { errors?: { message: string }[] }) => answer.errors?.[0].message
const minutes = (phone: Phone, count: number) => {
  phone.clock.now += count * 60_000
}

/** A phone on which a new number has just asked for its code. */
async function startWithCode(): Promise<Phone> {
  const phone = startPhone()
  phone.accessToken = (await token(phone, { username: '0933000111', password: '' })).access_token
  await call(phone, ASK, { typeOTP: 'SMS' })
  return phone
}

test('a new number may read nothing before its code is confirmed, and is known on this phone afterwards', async () => {
  const phone = startPhone()
  const grant = await token(phone, { username: '0933000111', password: '' })
  expect(grant).toMatchObject({ credential_stage: 'INITIAL', DeviceToken: '{noop}', refresh_token: '' })
  phone.accessToken = grant.access_token
  expect(reasonOf(await call(phone, WHO))).toBe('error.security.device.stage.unauthorized')

  const asked = await call(phone, ASK, { typeOTP: 'SMS' })
  expect(asked.data.sendSMSOTP).toEqual({ isError: false, message: '', expireTime: 120, remaining: 2 })
  const { verifyOTP } = (await call(phone, VERIFY, { otp: phone.lastCode() })).data
  expect(verifyOTP.deviceStage).toBe('OTP_UPDATED')
  phone.deviceToken = verifyOTP.deviceToken
  expect((await call(phone, WHO)).data.customerInfo.MOBILE).toBe('0933000111')

  const again = { username: '0933000111', password: '', DeviceToken: phone.deviceToken }
  expect((await token(phone, again)).credential_stage).toBe('OTP_UPDATED')
  expect((await token({ ...phone, deviceId: 'another' }, again)).error_description).toBe(
    'error.security.device.failure',
  )
})

test('one-time codes are refused for each reason by its own key', async () => {
  const phone = await startWithCode()
  const code = phone.lastCode()
  const wrong = code === '000000' ? '000001' : '000000'
  const refusal = async (otp: string) => reasonOf(await call(phone, VERIFY, { otp }))

  expect(await refusal(wrong)).toBe('oauth.otp.verify.error.otp_wrong_key')
  minutes(phone, 2)
  expect(await refusal(code)).toBe('oauth.otp.verify.error.otp_expired')
  await call(phone, ASK, { typeOTP: 'SMS' })
  expect(await refusal(phone.lastCode())).toBeUndefined()
  expect(await refusal(phone.lastCode())).toBe('oauth.otp.verify.error.otp_verified')

  const guesser = await startWithCode()
  const guess = guesser.lastCode() === '111111' ? '222222' : '111111'
  for (let tries = 0; tries < 5; tries += 1) await call(guesser, VERIFY, { otp: guess })
  expect(reasonOf(await call(guesser, VERIFY, { otp: guesser.lastCode() }))).toBe(
    'oauth.otp.verify.error.otp_invalidated',
  )
})

test('a phone that asks again for its code can go on with the first one, and no other phone can', async () => {
  const phone = startPhone()
  const ask = async (deviceId: string) => {
    const query = `mutation forgotPassword($phoneNumber: String, $typeOTP: String) {
      forgotPassword(phoneNumber: $phoneNumber, typeOTP: $typeOTP) { isError passwordToken }
    }`
    const variables = { phoneNumber: '0901234567', typeOTP: 'SMS' }
    return (await call({ ...phone, deviceId }, query, variables)).data.forgotPassword
  }
  const { passwordToken } = await ask('phone-1')
  expect(passwordToken).toEqual(expect.any(String))
  expect(await ask('phone-1')).toEqual({ isError: true, passwordToken })
  for (const other of ['phone-2', '']) expect((await ask(other)).passwordToken).toBeFalsy()
})

test('codes are limited: one at a time, three in half an hour, six a day; a call still helps', async () => {
  const phone = await startWithCode()
  const ask = async (typeOTP = 'SMS') => (await call(phone, ASK, { typeOTP })).data.sendSMSOTP
  expect((await ask()).message).toContain('còn thời hạn')
  for (const wait of [3, 3]) {
    minutes(phone, wait)
    expect((await ask()).isError).toBe(false)
  }
  minutes(phone, 3)
  expect((await ask()).message).toMatch(/Bạn đã thao tác lấy OTP 3 lần.*Cước phí cuộc gọi/)
  minutes(phone, 30)
  for (const wait of [0, 3, 3]) {
    minutes(phone, wait)
    expect((await ask()).isError).toBe(false)
  }
  minutes(phone, 60)
  for (const channel of ['SMS', 'VOICE', 'SMART_OTP'])
    expect((await ask(channel)).message).toMatch(/tối đa 6 mã xác thực.*Cước phí cuộc gọi/)

  expect((await ask('CALLER_OTP')).isError).toBe(false)
  expect(reasonOf(await call(phone, VERIFY, { otp: '123456' }))).toBe('oauth.otp.verify.error.otp_not_found')
  await phone.server.inject({ method: 'POST', url: '/dev/call', payload: { phone: '0933000111' } })
  expect((await call(phone, VERIFY, { otp: '123456' })).data.verifyOTP.deviceStage).toBe('OTP_UPDATED')
})

test.each([
  ['no password', { username: '0901234567', password: '' }, 'cdp.profile.oauth.password.error.invalidated'],
  [
    'a wrong password',
    { username: '0901234567', password: 'x' },
    'cdp.profile.oauth.password.error.not_matched',
  ],
  ['a number in use elsewhere', { username: '0987654321', password: '' }, 'error.security.device.failure'],
  [
    'a deleted account',
    { username: '0909000000', password: '' },
    'error.security.credential.has.been.deleted',
  ],
])('the token endpoint refuses %s', async (_, form, reason) => {
  expect(await token(startPhone(), form)).toEqual({ error: 'invalid_grant', error_description: reason })
})

test('after five wrong passwords the right one has to wait, too', async () => {
  const phone = startPhone()
  const username = '0901234567'
  for (let tries = 0; tries < 5; tries += 1)
    expect((await token(phone, { username, password: `x${tries}` })).error).toBe('invalid_grant')
  expect((await token(phone, { username, password: 'Zelvano1' })).error).toBe('too_many_requests')
  minutes(phone, 5)
  expect((await token(phone, { username, password: 'Zelvano1' })).credential_stage).toBe('PASSWORD_UPDATED')
})

test('tokens work until those that replace them are used, so a lost answer signs nobody out', async () => {
  const phone = startPhone()
  const first = await token(phone, { username: '0901234567', password: 'Zelvano1' })
  Object.assign(phone, { accessToken: first.access_token, deviceToken: first.DeviceToken })
  const refresh = { grant_type: 'refresh_token', refresh_token: first.refresh_token }
  await token(phone, refresh) // lost on its way
  expect((await call(phone, WHO)).data.customerInfo.MOBILE).toBe('0901234567')

  const second = await token(phone, refresh)
  phone.accessToken = second.access_token
  expect((await call(phone, WHO)).data.customerInfo.MOBILE).toBe('0901234567')
  expect(await call({ ...phone, accessToken: first.access_token }, WHO)).toMatchObject({
    status: 401,
    error: 'invalid_token',
  })
  expect((await token(phone, refresh)).error).toBe('invalid_grant')

  phone.clock.now += second.expires_in * 1000
  expect(await call(phone, WHO)).toMatchObject({ status: 401, error: 'invalid_token' })

  const stolen = { ...refresh, refresh_token: second.refresh_token }
  const thief = { ...phone, deviceId: 'another' }
  expect((await token(thief, stolen)).error_description).toBe('error.security.device.failure')
})

test('moving the account to another phone ends its work on the first one', async () => {
  const old = startPhone()
  await signIn(old)
  const next: Phone = { ...old, deviceId: 'phone-2', accessToken: '', deviceToken: '' }
  const username = '0901234567'
  expect((await token(next, { username, password: 'Zelvano1' })).error_description).toBe(
    'error.security.device.failure',
  )

  const asked = await call(
    next,
    'mutation changeNewDevice($phone: String!) { changeNewDevice(phoneNumber: $phone, typeOTP: "SMS") { passwordDeviceToken } }',
    { phone: username },
  )
  const { passwordDeviceToken: changeDeviceToken } = asked.data.changeNewDevice
  const form = { username, password: '', passwordOTP: old.lastCode() }
  expect((await token(next, { ...form, changeDeviceToken: 'made up' })).error_description).toBe(
    'oauth.otp.verify.error.otp_not_found',
  )
  const moved = await token(next, { ...form, changeDeviceToken })
  Object.assign(next, { accessToken: moved.access_token, deviceToken: moved.DeviceToken })

  expect((await call(next, WHO)).data.customerInfo.MOBILE).toBe(username)
  expect(reasonOf(await call(old, WHO))).toBe('error.security.device.failure')
})

test('signing out releases the phone for another number and the account for another phone', async () => {
  const phone = startPhone()
  await signIn(phone)
  const release = 'mutation unleaseDevice($id: String!) { unleaseDevice(notificationSession: $id) }'
  expect((await call(phone, release, { id: '' })).data.unleaseDevice).toBe('UNLEASED')
  expect((await call(phone, WHO)).status).toBe(401)
  const grant = await token(
    { ...phone, deviceId: 'phone-2' },
    { username: '0901234567', password: 'Zelvano1' },
  )
  expect(grant.credential_stage).toBe('PASSWORD_UPDATED')
})

test('a third number on one phone is refused', async () => {
  const phone = startPhone()
  for (const [index, username] of ['0933000001', '0933000002', '0933000003'].entries()) {
    const grant = await token(phone, { username, password: '' })
    if (index === 2) expect(grant.error_description).toBe('error.security.device.has.exceeded.regulations')
    phone.accessToken = grant.access_token
    await call(phone, ASK, { typeOTP: 'SMS' })
    await call(phone, VERIFY, { otp: phone.lastCode() })
  }
})
