/** How requests end. Only `endingOf` decides it; whoever has to know asks there. */
import { getInfoUser } from '@/foundation/utils/customer'
import {
  type CustomError,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { wasNeverSent } from '@/network/status'
import { settings } from '@/platform/settings'

export type Ending =
  /** The server has answered what it was asked. */
  | 'done'
  /** The server has said no. Nothing was done. */
  | 'refused'
  /** The request never left the phone. Nothing was done. */
  | 'unsent'
  /** The answer holds nothing but nulls. Gateways answer so for a service that is silent, but may have done its work. */
  | 'empty'
  /** No answer came. The service may have done its work. */
  | 'lost'
  /** The service may have done its work, and can't be asked whether it has. The customer reads just that. */
  | 'open'
  /** Nobody waits for the answer any more, as after a sign-out. */
  | 'dropped'

/** Thrown inside a request whose answer is no longer wanted. */
export const NOT_AWAITED = new Error('Nobody waits for this answer any more')

/** Endings that the fields of a failure don't tell. */
const endings = new WeakMap<object, Ending>()
export const noteEnding = (failure: unknown, ending: Ending): void =>
  void endings.set(Object(failure), ending)

/** Whether an answer holds nothing but nulls. */
export const isEmptyAnswer = (answer: unknown): boolean =>
  answer === null || (answer instanceof Object && Object.values(answer).every(isEmptyAnswer))

const OPEN = 'The outcome is open'

/** What a gateway says when it got no answer from its service. */
const LOST_ON_THE_WAY = /time(d |-)?out|\b50[234]\b/i

/**
 * `failure` is what the request has thrown, or the `error` of its outcome. Only who has sent it gives the `answer`, if
 * there was one.
 */
export function endingOf(failure?: unknown, answer?: unknown): Ending {
  if (failure === undefined || failure === null) return 'done'
  if (failure === NOT_AWAITED) return 'dropped'
  if (answer !== undefined) return isEmptyAnswer(answer) ? 'empty' : 'refused'
  const known = endings.get(Object(failure))
  if (known) return known
  if (wasNeverSent(failure)) return 'unsent'
  const { code = STATUS_CODE_UNKNOW, error, errorReason = '' } = failure as Partial<CustomError>
  if (error === OPEN) return 'open'
  const hasSaidNo =
    code === STATUS_CODE_SUCCESS_WITH_ERROR
      ? !LOST_ON_THE_WAY.test(errorReason)
      : code === STATUS_CODE_NETWORK_404 || (code >= 200 && code < 500 && code !== STATUS_CODE_MOBLIE_NETWORK)
  return hasSaidNo ? 'refused' : 'lost'
}

/** Whether the request may have done its work: then never tell the customer that it failed. */
export const isOutcomeOpen = (failure?: unknown): boolean => endingOf(failure) === 'open'

/**
 * For a `landed` that can't look, and so sends once more what changes nothing when done twice. A refusal tells that the
 * first one wasn't done either.
 */
export const unlessRefused = <Data>(sent: Promise<Data>): Promise<Data | undefined> =>
  sent.catch((failure) => {
    if (endingOf(failure) === 'refused') return undefined
    throw failure
  })

/**
 * `isRefused`: the server was asked whether the work was done, and won't say. The work may cost money, so it isn't done
 * again on a guess. The next tries may end the same way, so the customer reads who can help.
 */
export function openOutcome({ code }: CustomError, isRefused = false): CustomError {
  const advice = isRefused
    ? `thử lại sau ít phút hoặc liên hệ tổng đài ${settings.HOTLINE} để được hỗ trợ`
    : 'kiểm tra đường truyền và thử lại'
  const reason = `Chưa nhận được phản hồi từ hệ thống nên chưa rõ yêu cầu đã được ghi nhận hay chưa. ${getInfoUser().gender} vui lòng ${advice}.`
  return setCustomError(code, OPEN, reason)
}
