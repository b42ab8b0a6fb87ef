/** What a new password must be like. */
import { translate } from '@/foundation/i18n'

export const PASSWORD_MAX = 16
const PASSWORD_MIN = 8

export const TOO_LONG = 'Mật khẩu tối đa 16 ký tự'
const EMPTY = 'Mật khẩu không được để trống!'
const MALFORMED = 'Mật khẩu không đúng định dạng, vui lòng nhập lại.'
const DIFFERENT = 'Mật khẩu không khớp'

/** The rule in the customer's words. */
export const passwordRule = () => translate('password.header_ruleCreatePass')

export const isGoodPassword = (password: string) =>
  password.length >= PASSWORD_MIN &&
  /[0-9]/.test(password) &&
  /[A-Za-z]/.test(password) &&
  /^[A-Za-z0-9_@./#&+-]+$/.test(password)

export type PasswordErrors = { errCode: string; errConfirmCode: string }

export const NO_ERRORS: PasswordErrors = { errCode: '', errConfirmCode: '' }

/** What is wrong with the two fields, one thing at a time; nothing when the password can be sent. */
export function checkNewPassword(code: string, confirmCode: string): PasswordErrors | undefined {
  if (!code) return { ...NO_ERRORS, errCode: EMPTY }
  if (!confirmCode) return { ...NO_ERRORS, errConfirmCode: EMPTY }
  if (!isGoodPassword(code)) return { ...NO_ERRORS, errCode: MALFORMED }
  if (code !== confirmCode) return { ...NO_ERRORS, errConfirmCode: DIFFERENT }
  return undefined
}
