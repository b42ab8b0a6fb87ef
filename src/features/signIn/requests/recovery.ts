/** Customers who have forgotten the password, or who come with another phone, prove their number by a one-time code. */
import { biometry } from '@/device/biometry'
import { oauthGrant, type TokenAnswer } from '@/features/customer/requests/tokens'
import type { Call } from '@/features/request/call'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { storage } from '@/foundation/storage/storage'
import {
  type CustomError,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  TIME_OUT,
} from '@/network/errors'
import { formatErrorOTP } from '@/network/errorTexts'
import {
  type Channel,
  type CodeAnswer,
  ownWordsOr,
  REQUEST_FAILED,
  refusal,
  requestCode,
} from './codeRequests'
import { confirmCode } from './confirmCode'
import { keyText } from './keyText'

const ANSWER_UNUSABLE = 'Lỗi khi xác nhận mã OTP, vui lòng thử lại!'

const FORGOT = {
  mutation: 'forgotCode',
  token: 'passwordToken',
  tokenKey: CONST_STORAGE.PASSWORD_TOKEN,
  log: 'gen_otp_forget_password',
  malformed: 'Dữ liệu OTP quên mật khẩu bị lỗi, vui lòng thử lại sau!',
  loader: 'Hệ thống đang xác thực thông tin đổi mật khẩu',
  failed: 'Xác thực đổi mật khẩu không thành công, vui lòng thử lại!',
} as const
const FORCE = {
  mutation: 'changeNewDevice',
  token: 'passwordDeviceToken',
  tokenKey: CONST_STORAGE.PASSWORD_TOKEN_DEVICE,
  log: 'gen_otp_change_device',
  verifyLog: 'verify_force_device',
  malformed: 'Dữ liệu OTP đổi thiết bị bị lỗi, vui lòng thử lại sau!',
  loader: 'Hệ thống đang xác thực thông tin đổi thiết bị',
  failed: 'Xác thực đổi thiết bị không thành công, vui lòng thử lại!',
} as const

type Purpose = typeof FORGOT | typeof FORCE

const timeout = 3 * TIME_OUT

const text = ownWordsOr(keyText(REQUEST_FAILED, formatErrorOTP))

/**
 * Asks for a code by text message or by a call. The token that the confirmation needs is stored before the screens go
 * on.
 */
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
    text,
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

type Proof = {
  username: string
  passwordOTP: string
  pbxPhoneNumber?: string
  /** The customer calls instead of typing the code, and sees no loader. */
  isCall?: boolean
}

/** Logs how a confirmation goes, without its code and tokens. */
async function noted(log: string, username: string, grant: Promise<TokenAnswer>): Promise<TokenAnswer> {
  LoggerWSInfo(log, 'request', API_CONST.API_REQUEST_OAUTH_TOKEN, username)
  try {
    const answer = await grant
    const { credential_stage, expires_in } = answer
    LoggerWSInfo(log, 'response', { credential_stage, expires_in })
    return answer
  } catch (failure) {
    const { code, error, errorReason } = failure as CustomError
    LoggerWSInfo(log, 'error', { code, error, errorReason })
    throw failure
  }
}

/** Signs in with the code in place of a password. */
const verify = (
  { loader, failed, ...purpose }: Purpose,
  { username, passwordOTP, pbxPhoneNumber = '', isCall }: Proof,
  flowToken: Record<string, string>,
) =>
  confirmCode({
    async send(checkAwaited) {
      if (!username) throw refusal('Vui lòng xác nhận lại số điện thoại')
      if (Object.values(flowToken).includes('')) throw refusal('Mã OTP bị lỗi.')
      const grant = oauthGrant(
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
        ['credential_stage', 'access_token', 'DeviceToken'],
      )
      const answer = await ('verifyLog' in purpose ? noted(purpose.verifyLog, username, grant) : grant)
      checkAwaited()
      await biometry.forget()
      return answer
    },
    text: ownWordsOr((failure) => {
      const isAnswered = failure.code === STATUS_CODE_SUCCESS_WITH_ERROR
      return keyText(isAnswered ? ANSWER_UNUSABLE : failed, formatErrorOTP)(failure)
    }),
    loader: isCall ? undefined : loader,
    signIn: { phoneNumber: username, isNew: true },
  })

export const verifyForgotCode = ({ passwordToken, ...proof }: Proof & { passwordToken: string }) =>
  verify(FORGOT, proof, { passwordToken })
export const verifyForceDevice = ({ changeDeviceToken, ...proof }: Proof & { changeDeviceToken: string }) =>
  verify(FORCE, proof, { changeDeviceToken })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

const VOICE_FAILED = 'Lấy mã OTP không thành công, vui lòng thử lại!'
const VOICE_MALFORMED = 'Lỗi khi lấy mã OTP, vui lòng thử lại!'

/** The service rings the customer briefly; the phone computes the code. */
function requestSmart({ mutation, token, log, malformed }: Purpose, phoneNumber: string) {
  const channel = OTP_TYPE.SMART_OTP
  return requestCode({
    mutation,
    token,
    log,
    phoneNumber,
    channel,
    timeout,
    variables: { phoneNumber, typeOTP: channel },
    malformed,
    text,
    report: (answer) => ({ [token]: answer[token] }),
  })
}

export const forgotCodeSmartOtp = (phoneNumber: string) => requestSmart(FORGOT, phoneNumber)
export const changeDeviceSmartOtp = (phoneNumber: string) => requestSmart(FORCE, phoneNumber)

/** A code by a voice call to the signed-in customer's own number. */
export const getVoiceOTP = (): Call<CodeAnswer> =>
  requestCode({
    mutation: 'sendSMSVoiceOTP',
    timeout,
    malformed: VOICE_MALFORMED,
    text: ownWordsOr(keyText(VOICE_FAILED)),
    report: ({ message, remaining = 0 }) => ({
      msgError: message ?? '',
      voiceOTP: true,
      remainingVoice: remaining,
    }),
  })
