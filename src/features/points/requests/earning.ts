/** Earning points with the code of an invoice, and checking in at an event. */
import { getTotalPoint } from '@/features/customer/requests/points'
import { ask, type Call, call, endingOf, isEmptyAnswer, request, settle } from '@/features/request/call'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { formatErrorEarnPoint, hasReadableText } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { type EarnPointText, earning, HOURS_UNTIL_CREDITED } from '../state/earnPointReducer'

const EMPTY_CODE = 'QR Code hiện tại đang rỗng, Vui lòng thử lại!'
const UNKNOWN_FAILURE = '[ERR_104] Tiến trình tích điểm lỗi chưa xác định. Vui lòng thử lại sau ít phút!'
const NO_CHECK_IN = '[ERR_100] Lỗi quét mã check in, Vui lòng thử lại!'
const ACCEPTED = 1

/** The texts say whether to scan again or to type again. */
const noAnswer = (isScanned: boolean) =>
  `[ERR_100] Lỗi ${isScanned ? 'quét' : 'nhập'} mã tích điểm, Vui lòng thử lại!`
const wrongCode = (number: 101 | 102 | 103, isScanned: boolean) =>
  isScanned
    ? `[ERR_${number}] Mã QR Code không đúng!\nHãy kiểm tra và quét lại.`
    : `[ERR_${number}] Mã xác thực không đúng!\nHãy kiểm tra và nhập lại.`

const refusal = (error: string, errorReason = error) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, error, errorReason)

const emptyCode = async () => {
  throw setCustomError(STATUS_CODE_UNKNOW, EMPTY_CODE, EMPTY_CODE)
}

const isUsedUp = ({ errorReason }: CustomError) => errorReason.includes('đã được sử dụng')

export type Earned = {
  point: number
  /** Hours until the points are credited. */
  pendingTime: number
  errorObj?: EarnPointText
}

const events = {
  start: earning.start,
  succeed: (earned: Earned) => earning.stop({ isSuccess: true, ...earned }),
  fail: (errorObj: CustomError) =>
    earning.stop({ isSuccess: false, point: 0, pendingTime: HOURS_UNTIL_CREDITED, errorObj }),
}

type EarningAnswer = {
  isError?: boolean
  messageDetail?: string | null
  statusAccumulate?: {
    status?: number | string | null
    point?: number | null
    pendingTime?: number | null
  } | null
} | null

function readEarning(answer: EarningAnswer | undefined, isScanned: boolean): Earned {
  if (!answer) throw refusal(noAnswer(isScanned))
  if (answer.isError) {
    const text = wrongCode(101, isScanned)
    throw refusal(text, answer.messageDetail || text)
  }
  if (!answer.statusAccumulate) throw refusal(wrongCode(102, isScanned))
  const { status, point, pendingTime } = answer.statusAccumulate
  if (Number.parseInt(String(status), 10) !== ACCEPTED) throw refusal(wrongCode(103, isScanned))
  return { point: Number(point) || 0, pendingTime: Number(pendingTime) || HOURS_UNTIL_CREDITED }
}

/** Sends the code of an invoice; one of the first two arguments holds it. */
export function createAccumulatePoint(
  baseQRCode = '',
  identifier = '',
  saleOrderID = '',
  deviceName = '',
): Call<Earned> {
  const isScanned = baseQRCode !== ''
  const common = {
    log: 'create_accumulate_point',
    text: (failure: CustomError) => {
      // A GraphQL error has the same code as the refusals above, but brings a key that has to be looked up.
      const code = hasReadableText(failure) ? failure.code : STATUS_CODE_UNKNOW
      return formatErrorEarnPoint(isScanned, code, failure.errorReason, UNKNOWN_FAILURE)
    },
    events: {
      ...events,
      succeed: (earned: Earned) => [events.succeed(earned), getTotalPoint()],
      // An earlier attempt may have earned the points, though its answer was lost.
      fail: (failure: CustomError) => [events.fail(failure), ...(isUsedUp(failure) ? [getTotalPoint()] : [])],
    },
  }
  if (!baseQRCode && !identifier) return request<Earned>({ ...common, send: emptyCode })
  const question = {
    document: mutations.createAccumulatePoint,
    variables: { baseQRCode, identifier, saleOrderID, deviceName },
    read: (answer?: EarningAnswer) => readEarning(answer, isScanned),
  }
  return (dispatch, getState) => {
    /** Not a number while it hasn't been loaded. */
    const balance = () => {
      const { pointSuccess, userInfo } = getState().userReducer
      return Number(pointSuccess ? userInfo.point.totalPoint : undefined)
    }
    const before = balance()
    return dispatch(
      call({
        ...common,
        ...question,
        key: baseQRCode || identifier,
        // The code is sent again to find out, since it works only once. If it is used up by now, it has earned what the
        // balance has grown by.
        landed: async (): Promise<Earned | undefined> => {
          try {
            return await ask(question)
          } catch (failure) {
            const { errorReason } = failure as CustomError
            // A second empty answer isn't thrown: the customer is told to scan or type again, which begins with this
            // look-up.
            if (endingOf(failure) !== 'refused' && errorReason !== noAnswer(isScanned)) throw failure
            if (!isUsedUp({ ...(failure as CustomError), errorReason: common.text(failure as CustomError) }))
              return undefined
          }
          await settle(dispatch(getTotalPoint()))
          const point = balance() - before
          return point > 0 ? { point, pendingTime: HOURS_UNTIL_CREDITED } : undefined
        },
      }),
    )
  }
}

type CheckInAnswer = { isError?: boolean; messageDetail?: string | null } | null

/** Records that the customer takes part in an event. */
export function createCheckIn(baseQRCode = ''): Call<Earned> {
  const common = {
    log: 'vudiverEventPreOrder',
    text: (failure: CustomError) => (hasReadableText(failure) ? failure.errorReason : UNKNOWN_FAILURE),
    events,
  }
  if (!baseQRCode) return request<Earned>({ ...common, send: emptyCode })
  return call({
    ...common,
    document: mutations.vudiverEventPreOrder,
    variables: { baseQRCode },
    read: (answer?: CheckInAnswer): Earned => {
      if (!answer || isEmptyAnswer(answer)) throw refusal(NO_CHECK_IN)
      const { isError, messageDetail } = answer
      if (isError) throw refusal(wrongCode(101, true), messageDetail || wrongCode(101, true))
      const errorObj = { code: 200, error: messageDetail, errorReason: messageDetail }
      return { point: 0, pendingTime: HOURS_UNTIL_CREDITED, errorObj }
    },
  })
}
