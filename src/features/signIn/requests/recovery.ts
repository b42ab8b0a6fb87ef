/**
 * Customers who have forgotten the password, or who come with another phone, prove their number by a one-time code.
 */

import { biometry } from '@/device/biometry'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { storage } from '@/foundation/storage/storage'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  setCustomError,
  TIME_OUT,
} from '@/network/errors'
import { formatErrorOTP } from '@/network/errorTexts'
import { currentSession } from '@/network/session'
import { textOfFailure } from '../failures'
import { type Channel, type CodeAnswer, isRefusal, requestCode } from './codeRequests'
import { oauthGrant, saveTokens } from './tokens'

const REQUEST_FAILED = 'Lấy mã xác thực không thành công, vui lòng thử lại!'
const VOICE_FAILED = 'Lấy mã OTP không thành công, vui lòng thử lại!'
const VOICE_MALFORMED = 'Lỗi khi lấy mã OTP, vui lòng thử lại!'
const CONFIRMATION_FAILED = 'Lỗi khi xác nhận mã OTP, vui lòng thử lại!'

const FORGOT = {
  mutation: 'forgotCode',
  token: 'passwordToken',
  tokenKey: CONST_STORAGE.PASSWORD_TOKEN,
  log: 'gen_otp_forget_password',
  malformed: 'Dữ liệu OTP quên mật khẩu bị lỗi, vui lòng thử lại sau!',
} as const
const FORCE = {
  mutation: 'changeNewDevice',
  token: 'passwordDeviceToken',
  tokenKey: CONST_STORAGE.PASSWORD_TOKEN_DEVICE,
  log: 'gen_otp_change_device',
  malformed: 'Dữ liệu OTP đổi thiết bị bị lỗi, vui lòng thử lại sau!',
} as const

type Purpose = typeof FORGOT | typeof FORCE

const timeout = 3 * TIME_OUT

const explain = (failure: CustomError) =>
  isRefusal(failure) ? failure.errorReason : textOfFailure(failure, REQUEST_FAILED, formatErrorOTP)

/** By text message or by a call; the token that the confirmation needs is stored before the screens go on. */
function requestBy({ mutation, token, tokenKey, log }: Purpose, phoneNumber: string, channel: Channel) {
  const isVoice = channel === OTP_TYPE.VOICE
  return requestCode({
    mutation,
    token,
    log,
    phoneNumber,
    channel,
    timeout,
    variables: { phoneNumber, typeOTP: channel },
    malformed: REQUEST_FAILED,
    explain,
    keep: (answer) => storage.setItem(tokenKey, answer[token]),
    report: ({ message, remaining = 0 }) => ({
      msgError: formatErrorOTP(STATUS_CODE_SUCCESS_200, message, ''),
      voiceOTP: isVoice,
      ...(isVoice ? { remainingVoice: remaining } : { remaining }),
    }),
  })
}

export const forgotCode = (phoneNumber: string, channel: Channel) => requestBy(FORGOT, phoneNumber, channel)
export const forceDevice = (phoneNumber: string, channel: Channel) => requestBy(FORCE, phoneNumber, channel)

/** The service rings the customer briefly; the phone computes the code. Only the slice tells the outcome. */
const requestSmart =
  ({ mutation, token, log, malformed }: Purpose, phoneNumber: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const channel = OTP_TYPE.SMART_OTP
    const request = requestCode({
      mutation,
      token,
      log,
      phoneNumber,
      channel,
      timeout,
      variables: { phoneNumber, typeOTP: channel },
      malformed,
      explain: (failure) => (failure.errorReason === malformed ? malformed : explain(failure)),
      report: (answer) => ({ [token]: answer[token] }),
    })
    await dispatch(request).catch(() => {})
  }

export const forgotCodeSmartOtp = (phoneNumber: string) => requestSmart(FORGOT, phoneNumber)
export const changeDeviceSmartOtp = (phoneNumber: string) => requestSmart(FORCE, phoneNumber)

/** A code by a voice call to the signed-in customer's own number. */
export const getVoiceOTP = (): AppThunk<Promise<CodeAnswer>> =>
  requestCode({
    mutation: 'sendSMSVoiceOTP',
    timeout,
    malformed: VOICE_MALFORMED,
    explain: (failure) =>
      isRefusal(failure) || failure.errorReason === VOICE_MALFORMED
        ? failure.errorReason
        : textOfFailure(failure, VOICE_FAILED),
    report: ({ message, remaining = 0 }) => ({
      msgError: message ?? '',
      voiceOTP: true,
      remainingVoice: remaining,
    }),
  })

type Proof = { username: string; passwordOTP: string; pbxPhoneNumber?: string }

/** Signs in with the code in place of a password. Rejects with a text or a `CustomError`, and then stores nothing. */
async function verify(proof: Proof, flowToken: Record<string, string>, name: string): Promise<void> {
  const { username, passwordOTP, pbxPhoneNumber = '' } = proof
  if (!username) {
    const text = 'Vui lòng xác nhận lại số điện thoại'
    throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, `${name} dữ liệu trả về bị lỗi`, text)
  }
  const session = currentSession()
  const answer = await oauthGrant(
    ({ device_id, deviceName, patchVersion, version }) => ({
      grant_type: 'password',
      username,
      password: '',
      device_id,
      deviceName,
      passwordOTP,
      pbxPhoneNumber,
      ...flowToken,
      patchVersion,
      version,
    }),
    { needed: ['credential_stage', 'access_token', 'DeviceToken'], reason: CONFIRMATION_FAILED },
  ).catch((error: CustomError) => {
    throw error.errorReason === CONFIRMATION_FAILED ? error : textOfFailure(error, '', formatErrorOTP)
  })
  // Meanwhile the customer has begun to sign in with another number.
  if (session !== currentSession()) throw ''
  saveTokens(answer, { phoneNumber: username, isNew: true })
  await biometry.forget()
}

export const verifyForgotCode =
  ({ passwordToken, ...proof }: Proof & { passwordToken: string }): AppThunk<Promise<true>> =>
  async () => {
    await verify(proof, { passwordToken }, 'ForgotCode')
    return true
  }

export const verifyForceDevice =
  ({ changeDeviceToken, ...proof }: Proof & { changeDeviceToken: string }): AppThunk<Promise<true>> =>
  async () => {
    const log = (step: string, ...facts: unknown[]) => LoggerWSInfo('verify_force_device', step, ...facts)
    log('request', API_CONST.API_REQUEST_OAUTH_TOKEN, proof.username)
    try {
      await verify(proof, { changeDeviceToken }, 'ForceDevice')
      log('response')
      return true
    } catch (error) {
      log('error', error)
      throw error
    }
  }
