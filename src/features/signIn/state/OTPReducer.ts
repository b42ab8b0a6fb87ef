const codeRequest = {
  isFetching: false,
  isSuccess: false,
  isError: false,
  msgError: '',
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
  sendOTP: { isFetching: false, isSuccess: false, isError: false, msgError: '' },
}

export function OTPReducer(state = OTPState) {
  return state
}
