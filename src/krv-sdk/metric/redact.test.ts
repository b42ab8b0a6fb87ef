import { redact } from './redact'

const SECRETS = [
  { Authorization: 'Basic c2VjcmV0LXZhbHVl' },
  { password: 'secret' },
  { code: 'secret', oldCode: 'secret' },
  { variables: { otpCode: 'secret' } },
  { passwordOTP: 987654 },
  { 'X-OTP': 'secret', 'refresh-token': 'secret' },
  { 'set-cookie': 'session=secret; path=/' },
  { access_token: 'secret', DeviceToken: 'secret', changeDeviceToken: 'secret' },
  { createIdentity: { identifier: 'secret', datas: { text: 'secret' }, expired: 60 } },
  { gifts: [{ transactionIMEI: 'secret', pincode: 'secret', partnerGiftCode: 'secret' }] },
  { chequeCode: 'secret' },
  { opaque: 'secret' },
  {
    customer: {
      FULLNAME: 'secret',
      EMAIL: 'a@secret.vn',
      BIRTHDAY: 987654,
      SHIPADDRESS: [{ street: 'secret' }],
    },
  },
  { object: { cdpProfileUser: { uidFace: 'secret' } } },
  [['authorization', 'secret']],
  'grant_type=password&password=secret&username=0912345678',
  "grant_type=password&password=(it's)secret'&size=1",
  'https://host.test:8443/call?size=1&access_token=secret==&page=2',
  '{"data":{"maOTP":"secret"}}',
  { body: JSON.stringify({ text: JSON.stringify({ password: 'a"secret"b' }) }) },
  'answer {"refresh_token":"a\\"secret","expires_in":5}',
  'answer {\\"refresh_token\\":\\"secret\\",\\"expires_in\\":5}',
  'mutation { verifyOTP(otp: "secret") { status } }',
  'failed with authorization: Bearer secret.secret-secret',
  'invalid token:secret',
]

test.each(SECRETS.map((value) => [JSON.stringify(value), value]))(
  'hides the secret in %s',
  (_name, value) => {
    const text = JSON.stringify(redact(value))
    expect(text).not.toMatch(/secret|c2VjcmV0|987654/)
    expect(text).toContain('***')
  },
)

test('leaves everything else as it was', () => {
  const harmless = [
    {
      code: 401,
      error: 'invalid_token',
      typeOTP: 'SMS',
      isRefreshToken: true,
      access_token: '',
      deviceToken: null,
    },
    'size=1&page=2',
    '{ "id": 12345678901234567890 }',
    'Error code: 1002',
    'Failed (code: 1002)',
    '[GraphQL error]: Message: a',
    'Basic data',
    0,
    null,
  ]
  expect(redact(harmless)).toEqual(harmless)
})

test('hides only the value: what stands beside it can still be read', () => {
  expect(redact('grant_type=refresh_token&refresh_token=abc&os=ios')).toBe(
    'grant_type=refresh_token&refresh_token=***&os=ios',
  )
  expect(redact('{"password":"abc","os":"ios"}')).toBe('{"password":"***","os":"ios"}')
})
