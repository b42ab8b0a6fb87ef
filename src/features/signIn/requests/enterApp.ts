/** The last steps of every sign-in. */
import {
  forgetOtherNumber,
  loadCustomer,
  update_userInfo,
  updateUserInfo,
} from '@/features/customer/requests/customer'
import { getTotalPoint } from '@/features/customer/requests/points'
import type { Outcome } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { hideAlert } from '@/foundation/overlays/store'
import { getAccessApp } from '@/foundation/storage/records'
import { isSignIn } from './authen'
import { refusal } from './codeRequests'

type Options = {
  phoneNumber?: string
  /** The record of the customer has just come. */
  isLoaded?: boolean
}

/** Lets a customer in whose number is proved. Completes when the home tab opens, half a second later. */
export const enterApp =
  ({ phoneNumber = getAccessApp().key ?? '', isLoaded = false }: Options = {}): AppThunk<Promise<void>> =>
  (dispatch) => {
    // A question whether to leave the sign-in would stay over the app.
    hideAlert()
    dispatch(forgetOtherNumber(phoneNumber))
    if (!isLoaded) void dispatch(loadCustomer())
    void dispatch(getTotalPoint())
    dispatch(updateUserInfo({ phoneNumber })).catch(() => {})
    return dispatch(isSignIn(true))
  }

/**
 * What follows a proved number: the customer is let in ("home"), or has to give a name first ("details"). It fails when
 * the record doesn't load: nobody knows yet whether the customer is new.
 */
export const goOnAfterCode =
  (phoneNumber: string): AppThunk<Promise<Outcome<'home' | 'details'>>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(loadCustomer()))) {
      const { msgUpdate } = getState().userReducer
      return { error: refusal(msgUpdate || 'Hệ thống tạm gián đoạn. Vui lòng thử lại.') }
    }
    // The till code needs it, and the record of a new customer can lack it.
    dispatch(update_userInfo({ phoneNumber })).catch(() => {})
    if (!getState().userReducer.userInfo.fullName) return { data: 'details' }
    await dispatch(enterApp({ phoneNumber, isLoaded: true }))
    return { data: 'home' }
  }
