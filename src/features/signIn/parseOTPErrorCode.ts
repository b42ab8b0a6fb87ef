const AT_COST = 'Cước phí cuộc gọi'

/** Why the service sends no code, or doesn't take one. Its answer has only a text for it. */
export function parseOTPErrorCode(text = ''): string {
  if (text.includes('tối đa 6 mã xác thực') && text.includes(AT_COST)) return 'OUT_OF_6_SMS_OTP'
  if (text.includes('Bạn đã thao tác lấy OTP 3 lần') && text.includes(AT_COST)) return 'OUT_OF_3_SMS_OTP'
  if (/^Mã OTP (không thành công|đã dùng)/.test(text)) return 'OTP_SPENT'
  return text.includes('còn thời hạn') ? 'OTP_NOT_EXPIRED' : ''
}
