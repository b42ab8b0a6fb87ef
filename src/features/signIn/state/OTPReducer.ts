import { AT_REST, begin, end, ending } from '@/features/customer/state/requestPhase'
import { change, event, sliceReducer, typesOf } from '@/features/request/events'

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

export const start_get_otp = event('START_GET_OTP', (phoneNumber?: string) => ({ phoneNumber }))
export const stop_get_otp = event('STOP_GET_OTP', (given: Partial<CodeRequestEnd> = {}) => ({
  ...END,
  ...given,
}))
export const start_send_otp = event('START_SEND_OTP')
export const stop_send_otp = event('STOP_SEND_OTP', ending)
export const setRemaining = event(
  'UPDATE_REMAINING',
  ({ remaining, remainingVoice }: Pick<CodeRequestEnd, 'remaining' | 'remainingVoice'>) => ({
    remaining,
    remainingVoice,
  }),
)

export const OTPReducer = sliceReducer(OTPState, (on) => {
  on(start_get_otp, (state, { phoneNumber }) =>
    change(state, {
      phoneNumberOTP: String(phoneNumber ?? ''),
      getSmartOTP: { ...OTPState.getSmartOTP, ...state.getOTP, ...AT_REST, isFetching: true },
      // A new code has to be confirmed anew.
      sendOTP: AT_REST,
    }),
  )
  on(stop_get_otp, (state, { type: _type, ...outcome }) => {
    const { remaining, remainingVoice } = state.getSmartOTP
    change(state, {
      phoneNumberOTP: '',
      getSmartOTP: {
        ...outcome,
        isFetching: false,
        isError: !outcome.isSuccess,
        remaining: outcome.remaining || remaining,
        remainingVoice: outcome.remainingVoice || remainingVoice,
      },
    })
  })
  on(setRemaining, ({ getOTP }, { remaining, remainingVoice }) =>
    change(getOTP, {
      remaining: remaining || getOTP.remaining,
      remainingVoice: remainingVoice || getOTP.remainingVoice,
    }),
  )
  on(start_send_otp, ({ sendOTP }) => begin(sendOTP))
  on(stop_send_otp, ({ sendOTP }, action) => end(sendOTP, action))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const OTPAction = typesOf({ start_get_otp, stop_get_otp, start_send_otp, stop_send_otp, setRemaining })
