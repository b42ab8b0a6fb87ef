/** How a sign-in with a number that the phone knows goes on. */
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { ON_OTHER_DEVICE, PASSWORD_NEEDED } from '../refusals'

const { INIT, PASSWORD_UPDATED } = ENUM_CREDENTIAL_STAGE

/** Refusal of a number that still has to be proved. */
const CODE_NEEDED = 'OTP'

export type NextStep =
  | 'home'
  /** The number has to be proved by a code. */
  | 'code'
  /** The account is in use on another phone. */
  | 'device'
  /** The account has got a password since it was last seen here. */
  | 'password'
  | 'refused'

export const needsPassword = (stage?: string) => stage === PASSWORD_UPDATED

/** `stage` is the credential stage as it is stored after the request. */
export function nextStep(outcome: { isSuccess: boolean; msgError: string }, stage?: string): NextStep {
  const isUnproved = stage === INIT
  if (outcome.isSuccess) return isUnproved ? 'code' : 'home'
  if (outcome.msgError === CODE_NEEDED && isUnproved) return 'code'
  if (outcome.msgError === ON_OTHER_DEVICE) return 'device'
  return outcome.msgError === PASSWORD_NEEDED ? 'password' : 'refused'
}
