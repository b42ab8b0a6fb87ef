/**
 * The three flows in which a customer proves a phone number by a one-time code: signing in, a forgotten password,
 * and the move to this phone. The code screen and the screen that waits for a call know the flows by name only.
 */

import type { TokenAnswer } from '@/features/customer/requests/tokens'
import type { Call, Outcome } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { eventsTracker } from '@/foundation/logging/tracker'
import { withLoader } from '@/foundation/overlays/withLoader'
import { storage } from '@/foundation/storage/storage'
import { type Channel, type CodeAnswer, REQUEST_FAILED, refusal } from './codeRequests'
import { gen_smart_otp, send_otp } from './otp'
import { forceDevice, forgotCode, verifyForceDevice, verifyForgotCode } from './recovery'

type Confirmation = {
  phoneNumber: string
  code: string
  /** The call centre's number, when one was given. */
  pbxPhoneNumber: string
  /** The customer calls the call centre instead of typing a code. */
  isCall: boolean
}

type Flow = {
  /** Header of the code screen. */
  title: string
  /** The flow's name in analytics. */
  event: string
  requestText: (phoneNumber: string) => string
  request: (phoneNumber: string, channel: Channel) => Call<CodeAnswer>
  confirm: (confirmation: Confirmation) => Call<TokenAnswer>
}

const flows = {
  login: {
    title: 'Đăng nhập',
    event: 'LOGIN',
    requestText: () => 'Hệ thống đang kiểm tra và gửi mã OTP',
    request: gen_smart_otp,
    confirm: ({ code, phoneNumber, pbxPhoneNumber, isCall }) =>
      isCall ? send_otp(code, phoneNumber, pbxPhoneNumber, OTP_TYPE.CALLER_OTP) : send_otp(code, phoneNumber),
  },
  forgot: {
    title: 'Quên mật khẩu',
    event: 'FORGOT_PASSWORD',
    requestText: (phoneNumber) =>
      `Hệ thống đang kiểm tra và gửi mã xác thực đổi mật khẩu đến số điện thoại ${phoneNumber}`,
    request: forgotCode,
    confirm: ({ phoneNumber, code, ...call }) => {
      const passwordToken = storage.getItem(CONST_STORAGE.PASSWORD_TOKEN) ?? ''
      return verifyForgotCode({ username: phoneNumber, passwordOTP: code, passwordToken, ...call })
    },
  },
  force: {
    title: 'Đổi thiết bị',
    event: 'CHANGE_DEVICE',
    requestText: (phoneNumber) =>
      `Hệ thống đang kiểm tra và gửi mã xác thực đổi thiết bị đến số điện thoại ${phoneNumber}`,
    request: forceDevice,
    confirm: ({ phoneNumber, code, ...call }) => {
      const changeDeviceToken = storage.getItem(CONST_STORAGE.PASSWORD_TOKEN_DEVICE) ?? ''
      return verifyForceDevice({ username: phoneNumber, passwordOTP: code, changeDeviceToken, ...call })
    },
  },
} satisfies Record<string, Flow>

export type FlowName = keyof typeof flows

/** The flow of a route's `type`: "forgot", "force", or a plain sign-in. */
export const flowOf = (type?: string): FlowName => (type === 'forgot' || type === 'force' ? type : 'login')

export const titleOf = (flow: FlowName): string => flows[flow].title

function track(event: string, flow: FlowName, typeOtp: string, properties: object): void {
  eventsTracker.track([event, flows[flow].event, typeOtp].join('_'), properties)
}

/** `onLoaderGone` runs when a field can take the focus again. */
export const requestFlowCode =
  (
    flow: FlowName,
    phoneNumber: string,
    channel: Channel = OTP_TYPE.SMS,
    onLoaderGone?: () => void,
  ): Call<CodeAnswer> =>
  async (dispatch) => {
    const { request, requestText }: Flow = flows[flow]
    const asked = dispatch(request(phoneNumber, channel))
    // A customer who is about to call sees the dialler instead.
    const isCall = channel === OTP_TYPE.CALLER_OTP
    const outcome = await (isCall ? asked : withLoader(asked, requestText(phoneNumber), onLoaderGone))
    if (outcome.data?.isError) return { error: refusal(REQUEST_FAILED) }
    if (outcome.data) track('GENERATE_SUCCESS', flow, channel, { phone_number: phoneNumber })
    return outcome
  }

/**
 * Confirms the typed code, or with `isCall` asks whether the customer's call has come in. Does nothing while another
 * confirmation runs.
 */
export const confirmFlowCode =
  (flow: FlowName, phoneNumber: string, code: string, isCall = false): AppThunk<Promise<Outcome<true>>> =>
  async (dispatch, getState) => {
    const { sendOTP, getSmartOTP } = getState().OTPReducer
    // The number is proved already, by a call for instance. The server would refuse a further code.
    if (sendOTP.isSuccess) return { data: true }
    const { typeOtp, pbxPhoneNumber } = getSmartOTP
    const confirmation = { phoneNumber, code, pbxPhoneNumber, isCall }
    const { data, error } = await dispatch(flows[flow].confirm(confirmation))

    const properties = { phone_number: phoneNumber }
    if (data) track('VERIFY_SUCCESS', flow, typeOtp, properties)
    // A sign-in by call fails at every question until the customer has called.
    else if (error && !(isCall && flow === 'login')) {
      track('VERIFY_FAIL', flow, typeOtp, { ...properties, reason: error.errorReason })
    }
    return { data: data && true, error }
  }

/** The server takes any code once the customer has called. */
const anyCode = () => String(100_000 + Math.floor(Math.random() * 900_000))

export const confirmFlowCall = (flow: FlowName, phoneNumber: string) =>
  confirmFlowCode(flow, phoneNumber, anyCode(), true)
