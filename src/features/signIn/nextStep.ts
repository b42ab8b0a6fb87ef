/** How a sign-in goes on after the server was asked about a number, with a password or without one. */

import type { TokenAnswer } from '@/features/customer/requests/tokens'
import type { Outcome } from '@/features/request/call'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'

const { INIT, OTP_UPDATED, PASSWORD_UPDATED } = ENUM_CREDENTIAL_STAGE

/** These two refusals lead somewhere else. They come as the texts that a customer would read. */
const PASSWORD_NEEDED = 'Chưa nhập mật khẩu, vui lòng nhập mật khẩu'
const ON_OTHER_DEVICE = 'Hiện tại số điện thoại này đang được đăng ký với thiết bị khác'

export type NextStep =
  | 'home'
  /** The number has to be proved by a code. */
  | 'code'
  /** The account is in use on another phone. */
  | 'device'
  /** The account has a password. */
  | 'password'
  /** The failure has the text for the customer. */
  | 'refused'

export const needsPassword = (stage?: string) => stage === PASSWORD_UPDATED

/** A number that was only typed, on the first screen, needs more proof than the one that this phone knows. */
export function nextStep({ data, error }: Outcome<TokenAnswer>, isJustTyped = false): NextStep {
  if (data) {
    const { credential_stage } = data
    const isProved = isJustTyped ? credential_stage === OTP_UPDATED : credential_stage !== INIT
    return isProved ? 'home' : 'code'
  }
  if (error?.errorReason === ON_OTHER_DEVICE) return 'device'
  return error?.errorReason === PASSWORD_NEEDED ? 'password' : 'refused'
}
