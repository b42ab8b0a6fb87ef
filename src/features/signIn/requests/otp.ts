/** One-time codes of a sign-in: asking for one, and confirming it. */
import { ask } from '@/features/request/call'
import { asThunk } from '@/features/request/events'
import { API_CONST } from '@/foundation/constants/api'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { getAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getUniqueId } from '@/foundation/utils/device'
import { STATUS_CODE_UNKNOW, setCustomError } from '@/network/errors'
import { formatErrorOTP } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { setRemaining } from '../state/OTPReducer'
import {
  type Channel,
  type CodeAnswer,
  isRefusal,
  ownWordsOr,
  REQUEST_FAILED,
  requestCode,
} from './codeRequests'
import { confirmCode } from './confirmCode'
import { keyText } from './keyText'

const TIME_LIMIT = 10_000
const VOICE_FAILED = 'Lấy mã OTP không thành công, vui lòng thử lại!'
const CONFIRMATION_FAILED = 'Xác thực không thành công. Bạn vui lòng thử lại.'

/** Remembers for whom and until when the newest code is valid. */
const remember =
  (phoneNumber: string) =>
  ({ expireTime }: CodeAnswer) => {
    storage.setItem(CONST_STORAGE.NUMBER_GET_OTP, phoneNumber)
    storage.setItem(CONST_STORAGE.TIME_GET_OTP, String(Date.now() + expireTime * 1000))
  }

const ofSignIn = (phoneNumber: string) => ({
  phoneNumber,
  timeout: TIME_LIMIT,
  keep: remember(phoneNumber),
  report: ({ remaining = 0 }: CodeAnswer) => ({ remaining }),
})

/** Asks for a code on a channel; "CALLER_OTP" also opens the dialler on the number that the customer must call. */
export const gen_smart_otp = (phoneNumber: string, channel: Channel) =>
  requestCode({
    ...ofSignIn(phoneNumber),
    mutation: 'getOTP',
    variables: { typeOTP: channel },
    channel,
    log: 'gen_otp',
    // `parseOTPErrorCode` knows some refusals by the server's text.
    text: ownWordsOr(keyText(REQUEST_FAILED)),
  })

/** Asks the service to call the customer and say the code. */
export const getVoiceOTP = (phoneNumber: string) =>
  requestCode({
    ...ofSignIn(phoneNumber),
    mutation: 'sendSMSVoiceOTP',
    malformed: VOICE_FAILED,
    report: ({ message, remaining = 0 }) => ({
      msgError: message ?? '',
      voiceOTP: true,
      remainingVoice: remaining,
    }),
    text: ownWordsOr(keyText(VOICE_FAILED, formatErrorOTP)),
  })

type Binding = { deviceToken?: string | null; deviceStage?: string | null }

/** Confirms the code of a sign-in, which binds the account to this phone. */
export const send_otp = (code: string, phoneNumber = '', pbxPhoneNumber = '', channel: Channel | '' = '') =>
  confirmCode({
    async send() {
      LoggerWSInfo('verifyOTP', 'request', phoneNumber)
      const { deviceToken, deviceStage } = await ask({
        document: mutations.verifyOTP,
        variables: { otpCode: code, pbxPhoneNumber },
        uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
        device_id: (await getUniqueId()) ?? '',
        timeout: TIME_LIMIT,
        at: 'verifyOTP',
        read: (binding: Binding) => binding,
      })
      LoggerWSInfo('verifyOTP', 'response', deviceStage)
      if (!deviceToken || !deviceStage || deviceToken === '{noop}') {
        throw setCustomError(STATUS_CODE_UNKNOW, 'Dữ liệu verifyOTP bị lỗi')
      }
      return { DeviceToken: deviceToken, credential_stage: deviceStage }
    },
    text: keyText(CONFIRMATION_FAILED, formatErrorOTP),
    loader:
      channel === OTP_TYPE.CALLER_OTP
        ? undefined
        : 'Số điện thoại Anh/Chị đang được xác thực. Vui lòng chờ trong giây lát',
    signIn: { phoneNumber: phoneNumber || (getAccessApp().key ?? '') },
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Asks for a code without naming a channel. */
export const get_otp = (phoneNumber: string) =>
  requestCode({
    ...ofSignIn(phoneNumber),
    mutation: 'getOTP',
    text: (failure) => {
      if (failure.errorReason.includes('tối đa 3 lần')) return failure.errorReason
      return isRefusal(failure) ? REQUEST_FAILED : keyText(REQUEST_FAILED)(failure)
    },
  })

export const updateRemaining = asThunk(setRemaining)
