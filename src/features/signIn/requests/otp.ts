/** One-time codes of a sign-in: asking for one, and confirming it. */
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { service } from '@/foundation/services'
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getUniqueId } from '@/foundation/utils/device'
import { STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { formatErrorOTP } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { textOfFailure } from '../failures'
import { OTPAction, start_send_otp, stop_send_otp } from '../state/OTPReducer'
import { type Channel, type CodeAnswer, isRefusal, requestCode } from './codeRequests'
import { saveTokens } from './tokens'

const TIME_LIMIT = 10_000
const REQUEST_FAILED = 'Lấy mã xác thực không thành công, vui lòng thử lại!'
const VOICE_FAILED = 'Lấy mã OTP không thành công, vui lòng thử lại!'
const UNUSABLE = 'Lỗi khi lấy mã OTP, vui lòng thử lại!'
const CONFIRMATION_FAILED = 'Xác thực không thành công. Bạn vui lòng thử lại.'
const CONFIRMATION_UNUSABLE = 'Lỗi khi xác nhận mã OTP, vui lòng thử lại!'

/** Remembers for whom and until when the newest code is valid. */
const remember =
  (phoneNumber: string) =>
  ({ expireTime }: CodeAnswer) => {
    storage.setItem(CONST_STORAGE.NUMBER_GET_OTP, phoneNumber)
    storage.setItem(CONST_STORAGE.TIME_GET_OTP, String(Date.now() + expireTime * 1000))
  }

/** The slice has told the screens; nobody waits for the answer itself. */
const quietly =
  (request: ReturnType<typeof requestCode>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(request).catch(() => {})
  }

const sentOnce = (phoneNumber: string) => ({
  phoneNumber,
  timeout: TIME_LIMIT,
  malformed: UNUSABLE,
  keep: remember(phoneNumber),
  report: ({ remaining = 0 }: CodeAnswer) => ({ remaining }),
})

/** Asks for a code on a channel; "CALLER_OTP" also opens the dialler on the number that the customer must call. */
export const gen_smart_otp = (phoneNumber: string, channel: Channel) =>
  quietly(
    requestCode({
      ...sentOnce(phoneNumber),
      mutation: 'getOTP',
      variables: { typeOTP: channel },
      channel,
      log: 'gen_otp',
      // The code screen knows some refusals by their words.
      explain: (failure) =>
        isRefusal(failure) ? failure.errorReason : textOfFailure(failure, REQUEST_FAILED),
    }),
  )

/** Asks for a code without naming a channel. */
export const get_otp = (phoneNumber: string) =>
  quietly(
    requestCode({
      ...sentOnce(phoneNumber),
      mutation: 'getOTP',
      explain: (failure) => {
        if (failure.errorReason.includes('tối đa 3 lần')) return failure.errorReason
        return isRefusal(failure) ? REQUEST_FAILED : textOfFailure(failure, REQUEST_FAILED)
      },
    }),
  )

/** Asks the service to call the customer and say the code. */
export const getVoiceOTP = (phoneNumber: string) =>
  quietly(
    requestCode({
      ...sentOnce(phoneNumber),
      mutation: 'sendSMSVoiceOTP',
      report: ({ message, remaining = 0 }) => ({
        msgError: message ?? '',
        voiceOTP: true,
        remainingVoice: remaining,
      }),
      explain: (failure) =>
        isRefusal(failure) ? failure.errorReason : textOfFailure(failure, VOICE_FAILED, formatErrorOTP),
    }),
  )

export const updateRemaining =
  (counts: { remaining: number; remainingVoice: number }): AppThunk =>
  (dispatch) => {
    const { remaining, remainingVoice } = counts
    dispatch({ type: OTPAction.UPDATE_REMAINING, remaining, remainingVoice })
  }

type VerifyAnswer = { verifyOTP?: { deviceToken?: string; deviceStage?: string } }

async function verify(otpCode: string, phoneNumber: string, pbxPhoneNumber: string): Promise<void> {
  const session = currentSession()
  LoggerWSInfo('verifyOTP', 'request', phoneNumber)
  const answer = await graphqlBase<VerifyAnswer>(
    'mutation',
    mutations.verifyOTP,
    { otpCode, pbxPhoneNumber },
    {
      uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
      device_id: (await getUniqueId()) ?? '',
      timeout: TIME_LIMIT,
    },
  )
  const { deviceToken, deviceStage } = answer.verifyOTP ?? {}
  LoggerWSInfo('verifyOTP', 'response', deviceStage)
  const isUsable = deviceToken && deviceStage && deviceToken !== '{noop}'
  if (!isUsable || session !== currentSession()) {
    throw setCustomError(STATUS_CODE_UNKNOW, 'Dữ liệu verifyOTP bị lỗi', CONFIRMATION_UNUSABLE)
  }
  const signIn = { phoneNumber: phoneNumber || (getAccessApp().key ?? '') }
  saveTokens({ DeviceToken: deviceToken, credential_stage: deviceStage }, signIn)
}

type Confirmation = {
  /** Proves the number and stores the tokens, or rejects. */
  prove: () => Promise<unknown>
  /** Text of the loader; none for attempts that the customer doesn't know of. */
  loader?: string
  explain: (failure: unknown) => string
}

/** Nothing when another confirmation was running, and none was sent; or when nobody waits for the failure any more. */
export type Proof = { isProved: true } | { isProved: false; failure: unknown } | undefined

/** Runs the confirmation of a code in any flow, one at a time: a second one would be told that the code is used up. */
export const confirmOnce =
  ({ prove, loader, explain }: Confirmation): AppThunk<Promise<Proof>> =>
  async (dispatch, getState) => {
    if (getState().OTPReducer.sendOTP.isFetching) return undefined
    dispatch(start_send_otp())
    const started = getState().OTPReducer.sendOTP
    if (loader) service('showLoader')(loader)
    try {
      await prove()
      if (loader) service('hideLoader')()
      dispatch(stop_send_otp())
      return { isProved: true }
    } catch (failure) {
      if (loader) service('hideLoader')()
      // The customer has asked for another code since, and may be confirming that one.
      if (getState().OTPReducer.sendOTP !== started) return undefined
      dispatch(stop_send_otp(false, explain(failure)))
      return { isProved: false, failure }
    }
  }

/** Confirms the code of a sign-in, which binds the account to this phone. */
export const send_otp = (code: string, phoneNumber = '', pbxPhoneNumber = '', channel: Channel | '' = '') =>
  confirmOnce({
    prove: () => verify(code, phoneNumber, pbxPhoneNumber),
    loader:
      channel === OTP_TYPE.CALLER_OTP
        ? undefined
        : 'Số điện thoại Anh/Chị đang được xác thực. Vui lòng chờ trong giây lát',
    explain: (failure) => textOfFailure(failure, CONFIRMATION_FAILED, formatErrorOTP),
  })
