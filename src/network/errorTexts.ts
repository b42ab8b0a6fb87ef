/** Turns what the server says into what the customer reads. */
import { checkErrorNetwork } from '@/foundation/utils/validate'
import {
  type CustomError,
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_SEVER_ERROR,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_TIMEOUT,
  STATUS_CODE_UNKNOW,
} from './errors'

type Reason = string | null | undefined

const SOMETHING_WRONG = 'Đã có lỗi xảy ra'

/** The text of an unexpected failure; `name` is how the customer is addressed. */
export const TXT_ERROR_SYSTEM = (name = 'Anh/Chị') =>
  `Hệ thống tạm gián đoạn.\n${name} vui lòng thực hiện lại sau ít phút.`

export const TXT_SYNC_DATA = (name = 'anh/chị') =>
  `Dữ liệu đang được đồng bộ. Quá trình này có thể diễn ra trong ít phút. Sẽ thông báo tới ${name.toLowerCase()} khi hoàn thành.`

/** Failures that carry the words of a server or a library, not of this app. */
const TECHNICAL: readonly unknown[] = ['GraphQL error', 'Timeout exceeded', 'error']

/** A service that answers with an HTTP status says why in English; "Lỗi" is the title of this app's own words. */
const isServiceReason = ({ code = 0, error }: Partial<CustomError>) =>
  code >= 400 && code < 600 && error !== 'Lỗi'

/** Whether the reason of a failure was written for customers. */
export function hasReadableText(failure: Partial<CustomError>): boolean {
  if (checkErrorNetwork(failure)) return true
  return !!failure.errorReason && !TECHNICAL.includes(failure.error) && !isServiceReason(failure)
}

/**
 * For screens whose slot keeps only the text of a failure: the code with which pages show a missing connection. The
 * texts for that name the WIFI.
 */
export const codeOfReason = (reason = ''): number =>
  reason.includes('WIFI') ? STATUS_CODE_NETWORK_408 : STATUS_CODE_UNKNOW

/**
 * The reason has to be exactly one of these keys. That is so for REST calls only: GraphQL errors put a text before the
 * key.
 */
const CDP_ERROR_MESSAGES: Readonly<Record<string, string>> = {
  'cdp.profile.oauth.password.error.invalidated': 'Chưa nhập mật khẩu, vui lòng nhập mật khẩu',
  'Your OTP is exists': 'Lần gọi OTP trước vẫn còn trong thời gian xác thực\nVui lòng thử lại sau vài phút!',
  'error.otp_exists': 'Mã OTP đã gửi vẫn còn thời hạn',
  'Your OTP is invalid': 'Mã OTP đã hết hiệu lực.',
  'error.otp_invalidated': 'Mã OTP đã hết hiệu lực.',
  'Your OTP is wrong': 'Mã OTP không chính xác',
  'verify.error.otp_wrong_key': 'Mã OTP không chính xác',
  'Your OTP is expired': 'Mã OTP đã hết hạn',
  'verify.error.otp_expired': 'Mã OTP đã hết hạn',
  'Your OTP is verified': 'Mã OTP đã dùng không còn hợp lệ',
  'verify.error.otp_verified': 'Mã OTP đã dùng không còn hợp lệ',
  'Your OTP is not found': 'Mã OTP không tồn tại',
  'verify.error.otp_not_found': 'Mã OTP không tồn tại',
  'Your OTP Type is not found': 'Loại xác thực vừa nhập sai định dạng',
  'verify.error.type_not_found': 'Loại xác thực vừa nhập sai định dạng',
  'cdp.profile.oauth.password.error.null':
    'Password của Account chưa được tạo(Có thể đang trong quá trình tạo OTP, hoặc chưa OTP mà cố gắng Login)',
  'cdp.profile.oauth.password.error.not_matched': 'Mật khẩu không đúng, vui lòng nhập lại',
  'Error.identifier.face.cannot.be.registered': 'Đăng kí gương mặt thất bại',
  'error.security.device.failure': 'Hiện tại số điện thoại này đang được đăng ký với thiết bị khác',
  'error.security.device.credential.not_found': 'Kết nối tạm gián đoạn. Vui lòng thử lại sau ít phút',
  'error.security.device.has.exceeded.regulations':
    'Bạn chỉ có thể đăng nhập tối đa 2 số điện thoại trên cùng một thiết bị.',
  'cdp.profile.error.verify.state.disallowed.send.otp': 'Trạng thái không hợp lệ. Không thể gửi SMS OTP!',
  'cdp.profile.error.verify.state.disallowed.verify.otp': 'Trạng thái không hợp lệ. Không thể xác thực OTP!',
  'Can not detect face in image!': 'Không nhận diện được gương mặt vui lòng chụp lại rõ hơn',
  'Detected face is not straight': 'Hình ảnh bị lệch không nhận diện được vui lòng thử lại',
  'Detected face is too small': 'Hình ảnh gửi nhỏ không nhận diện được vui lòng thử lại',
  'Ops! Unknow error occurred': 'Đã xảy ra lỗi không xác định vui lòng thử lại sau',
  'oauth.otp.create.error.invalid_template': 'Đã xảy ra lỗi không xác định vui lòng thử lại sau',
  'Error identifier. Face cannot be registered': 'Hình ảnh gương mặt đã được đăng kí rồi',
}

type Row = readonly [keys: string | readonly string[], text: string]

/** The text of the first row with a key that the reason contains. */
function findText(rows: readonly Row[], reason: Reason): string | undefined {
  return rows.find(([keys]) => [keys].flat().some((key) => reason?.includes(key)))?.[1]
}

const CDP_CONTAINED: readonly Row[] = [
  ['cdp.profile.oauth.authenticator.has.expired', 'Đã hết thời gian xác thực đăng nhập. Vui lòng thử lại'],
  [
    'error.security.credential.has.been.deleted',
    'Số điện thoại đăng nhập tài khoản đã bị xoá. Vui lòng thử đăng nhập lại với số điện thoại khác.',
  ],
]

const OTP_ERROR_MESSAGES: readonly Row[] = [
  ['oauth.otp.verify.error.otp_verified', 'Mã OTP không thành công'],
  ['oauth.otp.verify.error.otp_expired', 'Mã OTP hết thời gian'],
  ['oauth.otp.verify.error.otp_wrong_key', 'Mã OTP không hợp lệ'],
  ['oauth.otp.verify.error.otp_not_found', 'Mã OTP không đúng'],
  ['oauth.otp.verify.error.otp_invalidated', 'Mã OTP không đúng'],
  ['oauth.otp.create.error.invalid_template', 'Đã xảy ra lỗi không xác định vui lòng thử lại sau'],
]

/** `code` is how the text names what the customer entered: a scanned QR code or a typed code. */
const earnPointMessages = (code: string): readonly Row[] => [
  [
    'error.accumulate.point.by.identifierCode',
    'Mã xác thực chưa được kích hoạt. Vui lòng quét mã QRcode để xác thực đơn hàng.',
  ],
  [
    ['error.general.input.qrcode.invalidated', 'error.general.input.invalidated'],
    'Mã QRcode không hợp lệ. Vui lòng kiểm tra lại.',
  ],
  ['vudiver.product.your.order.has.been.accumulate', 'Mã xác thực này đã được sử dụng.'],
  [
    'vudiver.product.sale.order.not.match.principal',
    'Thông tin đơn hàng không trùng khớp. Yêu cầu của quý khách không thể thực hiện.',
  ],
  [
    'vudiver.product.error.create.accumulatePoint.principal.not.match',
    'Mã không trùng khớp với số điện thoại đã mua hàng.',
  ],
  [
    'vudiver.product.error.create.accumulatePoint.saleorder.not.match',
    'Mã không trùng khớp với đơn hàng. Vui lòng kiểm tra lại.',
  ],
  [
    [
      'vudiver.product.failed.to.accumulate.point',
      'vudiver.product.error.create.accumulatePoint.from.ERP',
      'vudiver.product.error.create.accumulatePoint.from.PLR',
    ],
    'Hệ thống tích điểm từ Pellora đang có sự cố. Vui lòng thử lại sau 30 phút.',
  ],
  [
    ['vudiver.product.identify.code.not.found', 'auth.idenfify.code.error.notfound'],
    `${code} không đúng. Vui lòng kiểm tra lại.`,
  ],
  ['auth.idenfify.code.error.expired', `${code} đã hết hạn. Vui lòng kiểm tra lại.`],
  [
    'auth.idenfify.code.error.notmatched',
    'Số điện thoại của bạn không được áp dụng tích điểm cho đơn hàng này. Vui lòng kiểm tra lại.',
  ],
]

/** Failures whose reason was chosen for the customer already. */
const READABLE_CDP: readonly unknown[] = [
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_TIMEOUT,
  STATUS_CODE_SEVER_ERROR,
]
const READABLE_EARN_POINT: readonly unknown[] = [
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_SUCCESS_WITH_ERROR,
]

/** For the customer-data platform: sign-in, passwords, devices, face registration. */
export function formatErrorCdp(code: unknown, reason: Reason, fallback = SOMETHING_WRONG): string {
  if (READABLE_CDP.includes(code)) return reason ?? ''
  const whole = reason && Object.hasOwn(CDP_ERROR_MESSAGES, reason) && CDP_ERROR_MESSAGES[reason]
  return findText(CDP_CONTAINED, reason) ?? (whole || fallback)
}

/** For the flows with a one-time code. */
export function formatErrorOTP(code: unknown, reason: Reason, fallback = SOMETHING_WRONG): string {
  if (code === STATUS_CODE_NETWORK) return reason ?? ''
  return findText(OTP_ERROR_MESSAGES, reason) ?? fallback
}

/** For earning points with the code of an invoice. */
export function formatErrorEarnPoint(
  isQRCode: boolean | undefined,
  code: unknown,
  reason: Reason,
  fallback: string,
): string
export function formatErrorEarnPoint(
  isQRCode: boolean | undefined,
  code: unknown,
  reason: Reason,
): string | undefined
export function formatErrorEarnPoint(
  isQRCode = true,
  code?: unknown,
  reason?: Reason,
  fallback?: string,
): string | undefined {
  if (READABLE_EARN_POINT.includes(code)) return reason ?? ''
  return findText(earnPointMessages(isQRCode ? 'Mã QRcode' : 'Mã xác thực'), reason) ?? fallback
}
