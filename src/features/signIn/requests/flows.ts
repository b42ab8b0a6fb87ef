/**
 * The three flows in which a customer proves a phone number by a one-time code: signing in, a forgotten password,
 * and the move to this phone. The code screen and the screen that waits for a call read everything from here.
 */
import {
  forgetOtherNumber,
  loadCustomer,
  update_userInfo,
  updateUserInfo,
} from '@/features/account/requests/customer'
import { getTotalPoint } from '@/features/account/requests/points'
import type { AppThunk } from '@/features/slices'
import { OTP_TYPE } from '@/foundation/constants/enum'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { eventsTracker } from '@/foundation/logging/tracker'
import { service } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'
import type { CustomError } from '@/network/errors'
import type { CodeRequestState } from '../state/OTPReducer'
import { isSignIn } from './authen'
import type { Channel } from './codeRequests'
import { confirmOnce, gen_smart_otp, type Proof, send_otp } from './otp'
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
  /** How analytics call the flow. */
  event: string
  requestText: (phoneNumber: string) => string
  request: (phoneNumber: string, channel: Channel) => AppThunk<Promise<unknown>>
  confirm: (confirmation: Confirmation) => AppThunk<Promise<Proof>>
  /** For a failure that says nothing of its own. */
  failure?: string
}

/** The confirmation of a flow that sends back the token of its request. */
function recovery({
  tokenKey,
  loader,
  failure,
  verify,
}: {
  tokenKey: string
  loader: string
  failure: string
  verify: (proof: { username: string; token: string } & Confirmation) => AppThunk<Promise<unknown>>
}): Pick<Flow, 'confirm' | 'failure'> {
  const confirm: Flow['confirm'] = (confirmation) => (dispatch) => {
    const { phoneNumber, code, isCall } = confirmation
    const prove = async () => {
      const token = storage.getItem(tokenKey)
      if (!phoneNumber) throw 'Số điện thoại lấy mã xác thực bị lỗi.'
      if (!code) throw 'Mã OTP nhập vào không đủ ký tự.'
      if (!token) throw 'Mã OTP bị lỗi.'
      await dispatch(verify({ ...confirmation, username: phoneNumber, token }))
    }
    // Before the call has come in, every attempt fails; the customer is told of none.
    const explain = (error: unknown) => (isCall ? '' : reasonOf(error) || failure)
    return dispatch(confirmOnce({ prove, loader: isCall ? undefined : loader, explain }))
  }
  return { confirm, failure }
}

const reasonOf = (failure: unknown) =>
  typeof failure === 'string' ? failure : ((failure as Partial<CustomError>)?.errorReason ?? '')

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
    ...recovery({
      tokenKey: CONST_STORAGE.PASSWORD_TOKEN,
      loader: 'Hệ thống đang xác thực thông tin đổi mật khẩu',
      failure: 'Xác thực đổi mật khẩu không thành công, vui lòng thử lại!',
      verify: ({ username, code, token, pbxPhoneNumber }) =>
        verifyForgotCode({ username, passwordOTP: code, passwordToken: token, pbxPhoneNumber }),
    }),
  },
  force: {
    title: 'Đổi thiết bị',
    event: 'CHANGE_DEVICE',
    requestText: (phoneNumber) =>
      `Hệ thống đang kiểm tra và gửi mã xác thực đổi thiết bị đến số điện thoại ${phoneNumber}`,
    request: forceDevice,
    ...recovery({
      tokenKey: CONST_STORAGE.PASSWORD_TOKEN_DEVICE,
      loader: 'Hệ thống đang xác thực thông tin đổi thiết bị',
      failure: 'Xác thực đổi thiết bị không thành công, vui lòng thử lại!',
      verify: ({ username, code, token, pbxPhoneNumber }) =>
        verifyForceDevice({ username, passwordOTP: code, changeDeviceToken: token, pbxPhoneNumber }),
    }),
  },
} satisfies Record<string, Flow>

export type FlowName = keyof typeof flows

/** The flow of a route's `type`: "forgot", "force", or a plain sign-in. */
export const flowOf = (type?: string): FlowName => (type === 'forgot' || type === 'force' ? type : 'login')

export const titleOf = (flow: FlowName): string => flows[flow].title

function track(event: string, flow: FlowName, typeOtp: string, properties: object): void {
  eventsTracker.track([event, flows[flow].event, typeOtp].join('_'), properties)
}

/**
 * Asks for a code and gives how that ended, as the slice has it too (`OTPReducer.getSmartOTP`). Nothing when a newer
 * request has taken its place.
 */
export const requestFlowCode =
  (
    flow: FlowName,
    phoneNumber: string,
    channel: Channel = OTP_TYPE.SMS,
  ): AppThunk<Promise<CodeRequestState | undefined>> =>
  async (dispatch, getState) => {
    const { request, requestText }: Flow = flows[flow]
    // A customer who is about to call sees the dialler instead.
    if (channel !== OTP_TYPE.CALLER_OTP) service('showLoader')(requestText(phoneNumber))
    await dispatch(request(phoneNumber, channel)).catch(() => {})

    const ended = getState().OTPReducer.getSmartOTP
    if (ended.isFetching) return undefined
    service('hideLoader')()
    if (ended.isSuccess) track('GENERATE_SUCCESS', flow, ended.typeOtp, { phone_number: phoneNumber })
    return ended
  }

/** No customer types it: once the call has come in, any code confirms it. */
const anyCode = () => String(100_000 + Math.floor(Math.random() * 900_000))

/**
 * Confirms the typed code, or with `isCall` asks whether the customer's call has come in. Gives true once the number
 * is proved. Does nothing while a confirmation runs or when the number is proved already: `OTPReducer.sendOTP` is
 * the mark that all screens share, and has the text of a failure. A new request for a code clears it.
 */
export const confirmFlowCode =
  (flow: FlowName, phoneNumber: string, code: string, isCall = false): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { sendOTP, getSmartOTP } = getState().OTPReducer
    if (sendOTP.isSuccess) return false
    const { typeOtp, pbxPhoneNumber } = getSmartOTP
    const { confirm, failure }: Flow = flows[flow]
    const proof = await dispatch(confirm({ phoneNumber, code, pbxPhoneNumber, isCall }))
    if (!proof) return false

    if (proof.isProved) track('VERIFY_SUCCESS', flow, typeOtp, { phone_number: phoneNumber })
    else if (!isCall || flow !== 'login') {
      const reason = failure
        ? (proof.failure as Partial<CustomError>)?.errorReason || failure
        : getState().OTPReducer.sendOTP.msgError
      track('VERIFY_FAIL', flow, typeOtp, { phone_number: phoneNumber, reason })
    }
    return proof.isProved
  }

export const confirmFlowCall = (flow: FlowName, phoneNumber: string) =>
  confirmFlowCode(flow, phoneNumber, anyCode(), true)

/** Lets a customer in whose record is complete. */
export const enterApp =
  (phoneNumber: string): AppThunk =>
  (dispatch) => {
    dispatch(forgetOtherNumber(phoneNumber))
    void dispatch(getTotalPoint())
    void dispatch(isSignIn(true))
    dispatch(updateUserInfo({ phoneNumber })).catch(() => {})
  }

/**
 * What follows a proved number: the customer is let in ("home"), or has to give a name first ("details"). "failed"
 * when the record did not load: nobody knows yet whether the customer is new, so offer to try again. The text is in
 * `userReducer.msgUpdate`.
 */
export const goOnAfterCode =
  (phoneNumber: string): AppThunk<Promise<'home' | 'details' | 'failed'>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(loadCustomer()))) return 'failed'
    // The till code needs it, and the record of a new customer can lack it.
    dispatch(update_userInfo({ phoneNumber })).catch(() => {})
    if (!getState().userReducer.userInfo.fullName) return 'details'
    dispatch(enterApp(phoneNumber))
    return 'home'
  }
