import { type SignIn, saveTokens, type TokenAnswer } from '@/features/customer/requests/tokens'
import { type Call, openTextOr, request } from '@/features/request/call'
import { withLoader } from '@/foundation/overlays/withLoader'
import type { CustomError } from '@/network/errors'
import { start_send_otp, stop_send_otp } from '../state/OTPReducer'

type Confirmation = {
  /** Sends the code, and gives what binds the account to this phone. */
  send: (checkAwaited: () => void) => Promise<TokenAnswer>
  text: (failure: CustomError) => string
  /** Text of the loader. Without it there is none. */
  loader?: string
  /** The customer whom the code signs in. */
  signIn: SignIn
}

/** The one way in which one-time codes are confirmed. A confirmed code signs its number in. */
export const confirmCode =
  ({ send, text, loader, signIn }: Confirmation): Call<TokenAnswer> =>
  async (dispatch, getState) => {
    // A code works once: the server would refuse a second attempt.
    if (getState().OTPReducer.sendOTP.isFetching) return {}
    const confirmation = dispatch(
      request({
        newestWins: true,
        send,
        text: openTextOr(text),
        events: {
          start: start_send_otp,
          succeed: (answer) => [() => saveTokens(answer, signIn), stop_send_otp()],
          fail: ({ errorReason }) => stop_send_otp(false, errorReason),
        },
      }),
    )
    return loader ? withLoader(confirmation, loader) : confirmation
  }
