/** Earning points with the code of an invoice, and checking in at an event. The outcome stands in the store. */
import type { UnknownAction } from '@reduxjs/toolkit'
import { LoggerWSError } from '@/foundation/logging/logger'
import { LoggerMobile } from '@/krv-sdk/metric'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { formatErrorEarnPoint, hasReadableText } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { type EarnPointText, earnPointAction } from '../state/earnPointReducer'

type Dispatch = (action: UnknownAction) => unknown

const EMPTY_CODE = 'QR Code hiện tại đang rỗng, Vui lòng thử lại!'
const UNKNOWN_FAILURE = '[ERR_104] Tiến trình tích điểm lỗi chưa xác định. Vui lòng thử lại sau ít phút!'
const NO_CHECK_IN = '[ERR_100] Lỗi quét mã check in, Vui lòng thử lại!'
const ACCEPTED = 1

/** The customer either scanned the code or typed it, and is told so. */
const noAnswer = (isScanned: boolean) =>
  `[ERR_100] Lỗi ${isScanned ? 'quét' : 'nhập'} mã tích điểm, Vui lòng thử lại!`
const wrongCode = (number: 101 | 102 | 103, isScanned: boolean) =>
  isScanned
    ? `[ERR_${number}] Mã QR Code không đúng!\nHãy kiểm tra và quét lại.`
    : `[ERR_${number}] Mã xác thực không đúng!\nHãy kiểm tra và nhập lại.`

const refusal = (error: string, errorReason = error) =>
  setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, error, errorReason)
const emptyCode = () => setCustomError(STATUS_CODE_UNKNOW, EMPTY_CODE, EMPTY_CODE)

type Outcome = { point?: number; pendingTime?: number; errorObj?: EarnPointText }

const start = () => ({ type: earnPointAction.START_EARN_POINT_BYQRCODE })
const succeed = ({ point = 0, pendingTime = 0, errorObj }: Outcome) => ({
  type: earnPointAction.STOP_EARN_POINT_BYQRCODE,
  isSuccess: true,
  point,
  pendingTime,
  errorObj,
})
const fail = (errorObj: CustomError) => ({
  type: earnPointAction.STOP_EARN_POINT_BYQRCODE,
  isSuccess: false,
  point: 0,
  pendingTime: 24,
  errorObj,
})

type EarningAnswer = {
  createAccumulatePoint?: {
    isError?: boolean
    messageDetail?: string | null
    statusAccumulate?: {
      status?: number | string | null
      point?: number | null
      pendingTime?: number | null
    } | null
  } | null
}

function readEarning({ createAccumulatePoint: answer }: EarningAnswer, isScanned: boolean): Outcome {
  if (!answer) throw refusal(noAnswer(isScanned))
  if (answer.isError) {
    const text = wrongCode(101, isScanned)
    throw refusal(text, answer.messageDetail || text)
  }
  if (!answer.statusAccumulate) throw refusal(wrongCode(102, isScanned))
  const { status, point, pendingTime } = answer.statusAccumulate
  if (Number.parseInt(String(status), 10) !== ACCEPTED) throw refusal(wrongCode(103, isScanned))
  return { point: point ?? 0, pendingTime: pendingTime ?? 0 }
}

function forCustomer(failure: Partial<CustomError>, isScanned: boolean): CustomError {
  const { code, error = '', errorReason } = failure
  const isKnown = code !== undefined && code !== null && errorReason !== undefined && errorReason !== null
  // The server's own words come under the same code as this feature's readable texts.
  const kind = hasReadableText(failure) ? code : STATUS_CODE_UNKNOW
  const text = isKnown ? formatErrorEarnPoint(isScanned, kind, errorReason, UNKNOWN_FAILURE) : UNKNOWN_FAILURE
  return setCustomError(code, `${error}${errorReason ?? ''}`, text)
}

/**
 * The promise tells only whether an answer came: it completes before that is read, and fails when none came. Exactly
 * one of the first two arguments holds a code.
 */
export const createAccumulatePoint =
  (baseQRCode = '', identifier = '', saleOrderID = '', deviceName = '') =>
  (dispatch: Dispatch): Promise<void> => {
    const session = currentSession()
    const isScanned = baseQRCode !== ''
    dispatch(start())
    const variables = { baseQRCode, identifier, saleOrderID, deviceName }
    const answer: Promise<EarningAnswer> =
      baseQRCode || identifier
        ? graphqlBase('mutation', mutations.createAccumulatePoint, variables, {})
        : Promise.reject(emptyCode())

    answer
      .then((data) => succeed(readEarning(data, isScanned)))
      .catch((failure: Partial<CustomError>) => {
        LoggerWSError('create_accumulate_point', 'error', JSON.stringify(failure))
        return fail(forCustomer(failure, isScanned))
      })
      // After a sign-out the outcome is nobody's.
      .then((outcome) => session === currentSession() && dispatch(outcome))
      .catch(() => {})

    return answer.then(() => {})
  }

type CheckInAnswer = {
  vudiverEventPreOrder?: { isError?: boolean; messageDetail?: string | null } | null
}

async function checkIn(baseQRCode: string): Promise<Outcome> {
  if (!baseQRCode) throw emptyCode()
  const { vudiverEventPreOrder: answer } = await graphqlBase<CheckInAnswer>(
    'mutation',
    mutations.vudiverEventPreOrder,
    { baseQRCode },
    {},
  )
  if (!answer) throw refusal(NO_CHECK_IN)
  if (answer.isError) throw refusal(wrongCode(101, true), answer.messageDetail || wrongCode(101, true))
  const { messageDetail } = answer
  return { pendingTime: 24, errorObj: { code: 200, error: messageDetail, errorReason: messageDetail } }
}

export const createCheckIn =
  (baseQRCode = '') =>
  async (dispatch: Dispatch): Promise<void> => {
    const session = currentSession()
    dispatch(start())
    const outcome = await checkIn(baseQRCode).then(succeed, (failure: Partial<CustomError>) => {
      void LoggerMobile('vudiverEventPreOrder', 'error', JSON.stringify(failure))
      const text = hasReadableText(failure) ? failure.errorReason : UNKNOWN_FAILURE
      return fail(setCustomError(failure.code, failure.error, text))
    })
    if (session === currentSession()) dispatch(outcome)
  }
