import type { UnknownAction } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'
import { AT_REST, requestPhase } from './requestPhase'

export const OTPAction = names(
  'START_GET_OTP',
  'STOP_GET_OTP',
  'START_SEND_OTP',
  'STOP_SEND_OTP',
  'UPDATE_REMAINING',
)

const codeRequest = {
  ...AT_REST,
  /** Seconds that the new code stays valid; -1 when there is none. */
  timeLeftOTP: -1,
  voiceOTP: false,
  /** Requests left, by text message and by voice call. */
  remaining: 3,
  remainingVoice: 3,
  /** The number that the customer must call. */
  pbxPhoneNumber: '',
}

export const OTPState = {
  phoneNumberOTP: '',
  /** The current request, or the last one. */
  getSmartOTP: { ...codeRequest, passwordToken: '', passwordDeviceToken: '', typeOtp: '' },
  /** What every new request starts from. */
  getOTP: codeRequest,
  /** The confirmation of a code, in every flow: while `isSuccess` holds, the customer has proved the number. */
  sendOTP: AT_REST,
}

type State = typeof OTPState
export type CodeRequestState = State['getSmartOTP']

/** How a request for a code ended. A count of 0 leaves the count as it was. */
export type CodeRequestEnd = Omit<CodeRequestState, 'isFetching' | 'isError'>

const END: CodeRequestEnd = {
  isSuccess: true,
  msgError: '',
  timeLeftOTP: 120,
  voiceOTP: false,
  remaining: 0,
  remainingVoice: 0,
  passwordToken: '',
  passwordDeviceToken: '',
  typeOtp: '',
  pbxPhoneNumber: '',
}

export const start_get_otp = (phoneNumber?: string) => ({ type: OTPAction.START_GET_OTP, phoneNumber })
export const stop_get_otp = (end: Partial<CodeRequestEnd> = {}) => ({
  type: OTPAction.STOP_GET_OTP,
  ...END,
  ...end,
})
export const start_send_otp = () => ({ type: OTPAction.START_SEND_OTP })
export const stop_send_otp = (isSuccess = true, msgError = '') => ({
  type: OTPAction.STOP_SEND_OTP,
  isSuccess,
  msgError,
})

const confirmation = requestPhase(OTPAction.START_SEND_OTP, OTPAction.STOP_SEND_OTP)

export function OTPReducer(state: State = OTPState, action: UnknownAction): State {
  switch (action.type) {
    case OTPAction.START_GET_OTP:
      return {
        ...state,
        phoneNumberOTP: String(action.phoneNumber ?? ''),
        getSmartOTP: { ...OTPState.getSmartOTP, ...state.getOTP, ...AT_REST, isFetching: true },
        // A new code has to be confirmed anew.
        sendOTP: AT_REST,
      }
    case OTPAction.STOP_GET_OTP: {
      const { type: _type, ...end } = action as ReturnType<typeof stop_get_otp>
      const { remaining, remainingVoice } = state.getSmartOTP
      return {
        ...state,
        phoneNumberOTP: '',
        getSmartOTP: {
          ...end,
          isFetching: false,
          isError: !end.isSuccess,
          remaining: end.remaining || remaining,
          remainingVoice: end.remainingVoice || remainingVoice,
        },
      }
    }
    case OTPAction.UPDATE_REMAINING: {
      const { getOTP } = state
      const { remaining, remainingVoice } = action as Partial<CodeRequestEnd>
      return {
        ...state,
        getOTP: {
          ...getOTP,
          remaining: remaining || getOTP.remaining,
          remainingVoice: remainingVoice || getOTP.remainingVoice,
        },
      }
    }
    default: {
      const sendOTP = confirmation(state.sendOTP, action)
      return sendOTP === state.sendOTP ? state : { ...state, sendOTP }
    }
  }
}
