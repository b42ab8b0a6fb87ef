import { get_userInfo } from '@/features/account/requests/customer'
import { getTotalPoint } from '@/features/account/requests/points'
import type { AppThunk } from '@/features/slices'
import { hideAlert } from '@/foundation/overlays/store'
import { isSignIn } from './authen'

/** Lets a customer in who has answered the last question of the sign-in. */
export const letIn = (): AppThunk => (dispatch) => {
  // The customer may have been about to leave: the question would stay over the app.
  hideAlert()
  void dispatch(get_userInfo())
  void dispatch(getTotalPoint())
  void dispatch(isSignIn(true))
}
