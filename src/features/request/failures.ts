/** What the customer reads of a failure. */
import { LoggerWSError } from '@/foundation/logging/logger'
import { getInfoUser } from '@/foundation/utils/customer'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import { type CustomError, STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { hasReadableText, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { openOutcome } from './endings'

/** What a GraphQL call fails with when no answer came. */
const NO_ANSWER = 'Timeout exceeded'

export function toCustomError(failure: unknown): CustomError {
  if (failure instanceof Error && failure.message === 'Network request failed')
    return setCustomError(STATUS_CODE_UNKNOW, NO_ANSWER, NO_ANSWER)
  // A fault of the app itself, such as reading a field of nothing. The customer gets the general text.
  if (failure instanceof Error) {
    if (__DEV__) console.error(failure)
    LoggerWSError('request', failure.message, failure.stack)
  }
  const { code, error, errorReason } = (failure ?? {}) as Partial<CustomError>
  return setCustomError(code, error, errorReason)
}

const generalText = () => TXT_ERROR_SYSTEM(getInfoUser().gender)

/** The usual `text` of a call: the server's own, or that of a network failure, else the general one. */
export const ownText = (failure: CustomError): string =>
  hasReadableText(failure) ? failure.errorReason : generalText()

/**
 * A `text` for calls whose servers don't write for customers: only a network failure keeps its own text, others get
 * this one.
 */
export const networkTextOr =
  (otherwise?: string) =>
  (failure: CustomError): string =>
    checkErrorNetwork(failure) ? failure.errorReason : (otherwise ?? generalText())

/**
 * A `text` for calls that can't look at the server whether they arrived: without an answer the customer reads that the
 * outcome is open.
 */
export const openTextOr =
  (otherwise: (failure: CustomError) => string) =>
  (failure: CustomError): string =>
    failure.error === NO_ANSWER ? openOutcome(failure).errorReason : otherwise(failure)
