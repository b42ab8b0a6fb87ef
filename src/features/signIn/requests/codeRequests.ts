/** The one way in which one-time codes are asked for; the senders are the rows of `otp` and of account recovery. */
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getUniqueId } from '@/foundation/utils/device'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_WITH_ABORT,
  STATUS_CODE_UNKNOW,
  setCustomError,
} from '@/network/errors'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { deviceInfo } from '@/platform/deviceInfo'
import { links } from '@/platform/links'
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
  /** Shown as the number that a code is asked for. Without it the start of the request is not announced. */
  phoneNumber?: string
  /** An unnamed channel leaves the choice to the server, and no number is dialled. */
  channel?: Channel
  /** The confirmation of some codes has to send this token back, so there is no code without it. */
  token?: FlowToken
  /** Tag of the log lines; without it nothing is logged. */
  log?: string
  /** The text when the answer is of no use. */
  malformed: string
  /** The text of a failed call. */
  explain: (failure: CustomError) => string
  /** Stores what the next screen reads, before it is told of the code. */
  keep?: (answer: CodeAnswer) => void
  /** What the slice is told of a new code, beyond its validity, its channel and the number to call. */
  report?: (answer: CodeAnswer) => Partial<CodeRequestEnd>
}

const FIELDS = {
  getOTP: 'sendSMSOTP',
  sendSMSVoiceOTP: 'sendSMSVoiceOTP',
  forgotCode: 'forgotPassword',
  changeNewDevice: 'changeNewDevice',
} as const

/** Opens the dialler on the call centre's number. */
async function dial(phoneNumber: string): Promise<void> {
  await links.open(`${deviceInfo.os === 'ios' ? 'telprompt' : 'tel'}:${phoneNumber}`)
}

/** What the customer reads in the server's own words. */
export const isRefusal = ({ code }: CustomError) => code === STATUS_CODE_SUCCESS_200

function check(request: CodeRequest, answer: CodeAnswer | null | undefined): CodeAnswer {
  const { token, malformed } = request
  if (answer?.isError && answer.message) {
    throw setCustomError(STATUS_CODE_SUCCESS_200, answer.message, answer.message)
  }
  const isUsable = typeof answer?.expireTime === 'number' && answer.expireTime >= 0
  // Where a token belongs to the code, an error without a word is an error too.
  const isConfirmable = !token || (answer?.[token] && !answer.isError)
  if (!answer || !isUsable || !isConfirmable) {
    throw setCustomError(STATUS_CODE_UNKNOW, `Dữ liệu ${FIELDS[request.mutation]} trả về bị lỗi`, malformed)
  }
  return answer
}

/**
 * Asks for a code, reports to the slice from which the code screens draw, and gives the answer. Rejects with the
 * text that the slice has, or with an abort when a newer request or a sign-out has made this one needless.
 */
export const requestCode =
  (request: CodeRequest): AppThunk<Promise<CodeAnswer>> =>
  async (dispatch, getState) => {
    const { mutation, phoneNumber, channel, token, log, timeout } = request
    if (phoneNumber !== undefined) dispatch(start_get_otp(phoneNumber))
    const started = getState().OTPReducer.getSmartOTP
    const typeOtp = channel ?? ''

    function checkAwaited(): void {
      if (getState().OTPReducer.getSmartOTP === started) return
      throw setCustomError(STATUS_CODE_SUCCESS_WITH_ABORT, 'AbortError', '')
    }

    try {
      if (phoneNumber === '' && token) throw setCustomError(STATUS_CODE_UNKNOW)
      if (log) LoggerWSInfo(log, 'request', phoneNumber, channel)
      const context = {
        uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
        device_id: (await getUniqueId()) ?? '',
        timeout,
      }
      const data = await graphqlBase('mutation', mutations[mutation], request.variables, context)
      checkAwaited()
      const record = data[FIELDS[mutation]] as CodeAnswer | null | undefined
      if (log) LoggerWSInfo(log, 'response', { ...record, ...(token && { [token]: undefined }) })

      const answer = check(request, record)
      request.keep?.(answer)
      const pbxPhoneNumber = answer.pbxPhoneNumber ?? ''
      if (channel === OTP_TYPE.CALLER_OTP && pbxPhoneNumber) await dial(pbxPhoneNumber)
      const report = request.report?.(answer)
      const end = { isSuccess: !answer.isError, timeLeftOTP: answer.expireTime, typeOtp, pbxPhoneNumber }
      dispatch(stop_get_otp({ ...end, ...report }))
      return answer
    } catch (error) {
      checkAwaited()
      const failure = error as Partial<CustomError>
      const known = setCustomError(failure.code, failure.error, failure.errorReason)
      const msgError = request.explain(known)
      const voiceOTP = mutation === 'sendSMSVoiceOTP' || channel === OTP_TYPE.VOICE
      dispatch(stop_get_otp({ isSuccess: false, msgError, timeLeftOTP: -1, voiceOTP, typeOtp }))
      throw setCustomError(isRefusal(known) ? known.code : STATUS_CODE_UNKNOW, known.error, msgError)
    }
  }
