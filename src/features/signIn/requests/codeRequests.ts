/**
 * The one way in which one-time codes are asked for. What differs between the requests stands in `otp` and `recovery`.
 */
import { abandon, ask, type Call, openTextOr, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getUniqueId } from '@/foundation/utils/device'
import { openOutside } from '@/foundation/utils/links'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { mutations } from '@/network/graphql'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import { deviceInfo } from '@/platform/deviceInfo'
import { type CodeRequestEnd, start_get_otp, stop_get_otp } from '../state/OTPReducer'

export type Channel = keyof typeof OTP_TYPE

type FlowToken = 'passwordToken' | 'passwordDeviceToken'

export type CodeAnswer = {
  isError?: boolean
  /** Written for the customer. */
  message?: string
  /** Seconds that the code stays valid. */
  expireTime: number
  remaining?: number
  pbxPhoneNumber?: string
} & { [Name in FlowToken]?: string }

export type CodeRequest = {
  mutation: 'getOTP' | 'sendSMSVoiceOTP' | 'forgotCode' | 'changeNewDevice'
  variables?: object
  /** In ms; the usual one when absent. */
  timeout?: number
  /** The store is told of it when the request begins. Without a number the store hears only how the request ends. */
  phoneNumber?: string
  /** How the code reaches the customer. Without a channel the server chooses, and no number is dialled. */
  channel?: Channel
  /** Field of the token that the confirmation has to send back. An answer without it is a failure. */
  token?: FlowToken
  /** Tag of the log lines; without it nothing is logged. */
  log?: string
  /** The text when the answer is of no use, in place of the usual one. */
  malformed?: string
  /** The text of a failed request. */
  text: TextOf
  /** Stores what the confirmation needs, before the slice tells of the code. */
  keep?: (answer: CodeAnswer) => void
  /** What the slice is told of a new code, beyond its validity, its channel and the number to call. */
  report?: (answer: CodeAnswer) => Partial<CodeRequestEnd>
}

/** Opens the dialler on the call centre's number. Without that call the request has failed. */
async function dial(phoneNumber: string): Promise<void> {
  const isOpen = await openOutside(`${deviceInfo.os === 'ios' ? 'telprompt' : 'tel'}:${phoneNumber}`)
  if (!isOpen) throw new Error('No dialler has opened.')
}

export const REQUEST_FAILED = 'Lấy mã xác thực không thành công, vui lòng thử lại!'

/** A failure with a text that the customer reads as it is, most often that of the server. */
export const refusal = (text: string) => setCustomError(STATUS_CODE_SUCCESS_200, text, text)
export const isRefusal = ({ code }: CustomError) => code === STATUS_CODE_SUCCESS_200

type TextOf = (failure: CustomError) => string

export const ownWordsOr =
  (text: TextOf): TextOf =>
  (failure) =>
    isRefusal(failure) ? failure.errorReason : text(failure)

function check(row: CodeRequest, answer?: CodeAnswer | null): CodeAnswer {
  const { token, malformed = REQUEST_FAILED, keep } = row
  if (answer?.isError && answer.message) {
    // An earlier code is still valid. The answer that brought it may have got lost, so its token is kept now.
    if (token && answer[token]) keep?.(answer)
    throw refusal(answer.message)
  }
  const isUsable = typeof answer?.expireTime === 'number' && answer.expireTime >= 0
  // Where a token belongs to the code, an error is a failure also when it has no message.
  const isConfirmable = !token || (answer?.[token] && !answer.isError)
  if (!answer || !isUsable || !isConfirmable) throw refusal(malformed)
  return answer
}

/** Asks for a code. Only the newest request changes the slice and the storage. */
export function requestCode(row: CodeRequest): Call<CodeAnswer> {
  const { mutation, variables, phoneNumber, channel, token, log, timeout, text, keep, report } = row
  const typeOtp = channel ?? ''
  return request({
    slot: start_get_otp.type,
    newestWins: true,
    async send(checkAwaited) {
      if (phoneNumber === '' && token) throw setCustomError(STATUS_CODE_UNKNOW)
      if (log) LoggerWSInfo(log, 'request', phoneNumber, channel)
      const document: GraphqlDocument = mutations[mutation]
      const question = {
        document,
        variables,
        uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
        device_id: (await getUniqueId()) ?? '',
        timeout,
        read: (found: CodeAnswer | null) => found,
      }
      const record = await ask(question, checkAwaited)
      if (log) LoggerWSInfo(log, 'response', { ...record, ...(token && { [token]: undefined }) })
      const answer = check(row, record)
      keep?.(answer)
      if (channel === OTP_TYPE.CALLER_OTP && answer.pbxPhoneNumber) await dial(answer.pbxPhoneNumber)
      return answer
    },
    text: openTextOr(text),
    events: {
      start: () => (phoneNumber === undefined ? [] : start_get_otp(phoneNumber)),
      succeed: (answer) =>
        stop_get_otp({
          isSuccess: !answer.isError,
          timeLeftOTP: answer.expireTime,
          typeOtp,
          pbxPhoneNumber: answer.pbxPhoneNumber ?? '',
          ...report?.(answer),
        }),
      fail: ({ errorReason: msgError }) => {
        const voiceOTP = mutation === 'sendSMSVoiceOTP' || channel === OTP_TYPE.VOICE
        return stop_get_otp({ isSuccess: false, msgError, timeLeftOTP: -1, voiceOTP, typeOtp })
      },
    },
  })
}

/** For a customer who needs no code any more. A late answer would open the dialler on the next screen. */
export const giveUpCodeRequest = (): AppThunk => (dispatch) => {
  abandon(start_get_otp.type)
  dispatch(stop_get_otp({ isSuccess: false, timeLeftOTP: -1 }))
}
