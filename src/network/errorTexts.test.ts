import { formatErrorCdp, formatErrorEarnPoint, formatErrorOTP, hasReadableText } from './errorTexts'

const graphql = (message: string) => `[GraphQL error]: Message: ${message}\n`

test.each([
  [1404, 'as it is', 'as it is'],
  [-1, 'cdp.profile.oauth.password.error.not_matched', 'Mật khẩu không đúng, vui lòng nhập lại'],
  [1002, graphql('cdp.profile.oauth.password.error.not_matched'), 'Đã có lỗi xảy ra'],
  [
    1002,
    graphql('cdp.profile.oauth.authenticator.has.expired'),
    'Đã hết thời gian xác thực đăng nhập. Vui lòng thử lại',
  ],
  [-1, undefined, 'Đã có lỗi xảy ra'],
  [-1, 'constructor', 'Đã có lỗi xảy ra'],
])('customer data: %s %s', (code, reason, text) => {
  expect(formatErrorCdp(code, reason)).toBe(text)
})

test.each([
  [1002, graphql('oauth.otp.verify.error.otp_expired'), 'Mã OTP hết thời gian'],
  [1400, 'offline', 'offline'],
  [1408, 'slow', 'own text'],
])('one-time codes: %s %s', (code, reason, text) => {
  expect(formatErrorOTP(code, reason, 'own text')).toBe(text)
})

test.each([
  [true, -1, 'auth.idenfify.code.error.expired', 'Mã QRcode đã hết hạn. Vui lòng kiểm tra lại.'],
  [false, -1, 'auth.idenfify.code.error.expired', 'Mã xác thực đã hết hạn. Vui lòng kiểm tra lại.'],
  [
    true,
    -1,
    'auth.idenfify.code.error.notmatched vudiver.product.your.order.has.been.accumulate',
    'Mã xác thực này đã được sử dụng.',
  ],
  [true, 1002, 'auth.idenfify.code.error.expired', 'auth.idenfify.code.error.expired'],
  [true, -1, 'something else', undefined],
])('earning points: scanned %s, %s %s', (isQRCode, code, reason, text) => {
  expect(formatErrorEarnPoint(isQRCode, code, reason)).toBe(text)
})

test.each([
  [false, 401, 'access_denied', 'Access is denied.'],
  [true, 500, 'Lỗi', 'Không lấy được dữ liệu'],
  [true, 408, 'Lỗi mạng', ''],
  [true, -1, '', 'Hết quà'],
  [false, -1, 'Timeout exceeded', 'Timeout exceeded'],
])('written for customers: %s, for %s %s', (isReadable, code, error, errorReason) => {
  expect(hasReadableText({ code, error, errorReason })).toBe(isReadable)
})
