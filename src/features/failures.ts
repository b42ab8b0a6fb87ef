/** How a call can fail, and what the customer reads of it. */
import { LoggerWSError } from '@/foundation/logging/logger'
import { getInfoUser } from '@/foundation/utils/customer'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import {
  type CustomError,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { hasReadableText, TXT_ERROR_SYSTEM } from '@/network/errorTexts'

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
 * The failures that came with an answer, whatever their code. True when the service itself has answered, false when
 * only a gateway did, which had heard nothing from its service.
 */
const answers = new WeakMap<object, boolean>()
export const noteAnswer = (failure: unknown, isOfService: boolean): void =>
  void answers.set(Object(failure), isOfService)

/** Whether there was an answer, be it an empty one. */
export const wasAnswered = (failure: unknown): boolean => answers.has(Object(failure))

/** What a gateway says when it got no answer from its service. The service may have done its work. */
const LOST_ON_THE_WAY = /time(d |-)?out|\b50[234]\b/i

/** Whether the server has answered, and refused. */
export function wasRefused(failure: unknown): boolean {
  const { code, errorReason } = toCustomError(failure)
  return (
    answers.get(Object(failure)) ??
    ((code === STATUS_CODE_SUCCESS_WITH_ERROR && !LOST_ON_THE_WAY.test(errorReason)) ||
      code === STATUS_CODE_NETWORK_404 ||
      (code >= 200 && code < 500 && code !== STATUS_CODE_MOBLIE_NETWORK))
  )
}

const OPEN = 'The outcome is open'
/** Whether the request may have done its work: then never tell the customer that it failed. */
export const isOutcomeOpen = (failure?: Partial<CustomError> | null): boolean => failure?.error === OPEN

export function openOutcome({ code }: CustomError): CustomError {
  const reason = `Chưa nhận được phản hồi từ hệ thống nên chưa rõ yêu cầu đã được ghi nhận hay chưa. ${getInfoUser().gender} vui lòng kiểm tra đường truyền và thử lại.`
  return setCustomError(code, OPEN, reason)
}

/**
 * A `text` for calls that can't look at the server whether they arrived: without an answer the customer reads that the
 * outcome is open.
 */
export const openTextOr =
  (otherwise: (failure: CustomError) => string) =>
  (failure: CustomError): string =>
    failure.error === NO_ANSWER ? openOutcome(failure).errorReason : otherwise(failure)
