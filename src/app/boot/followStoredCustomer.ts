import { isSameNumber } from '@/features/customer/requests/customer'
import { isSignInOfOtherPage } from '@/features/customer/requests/tokens'
import { service } from '@/foundation/services'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { ActionStoreEmitter } from '@/foundation/store/actionStoreEmitter'
import { isAuthenApp } from '@/foundation/store/selectors'
import { resetClientStore } from '@/network/graphqlBase'
import { appState } from '@/platform/appState'
import { onOutsideWrite } from '@/platform/kvStore'
import { store } from '../store/store'
import { isCodeDemanded } from './restoreSession'

function isOutdated(): boolean {
  const state = store.getState()
  const { customerId, phoneNumber } = getCustomer()
  const isSomebodyIn = Boolean(getAccessApp().access_token) && !isCodeDemanded()
  if (isAuthenApp(state)) return !isSomebodyIn || phoneNumber !== state.userReducer.userInfo.phoneNumber
  // A sign-in that went on here would overwrite the tokens of the customer who has just signed in on another page.
  return isSomebodyIn && Boolean(customerId) && isSignInOfOtherPage()
}

/** Whether this page has a customer, but the stored tokens are another one's. */
function isTakenOver(): boolean {
  const state = store.getState()
  const { phoneNumber } = state.userReducer.userInfo
  const { key, access_token } = getAccessApp()
  return isAuthenApp(state) && !!phoneNumber && !!key && !!access_token && !isSameNumber(key, phoneNumber)
}

/**
 * The pages of a browser share one storage. When a customer signs in or out on one of them, the others start anew with
 * what is stored. A page with a customer who has signed out does so when they come back to it, all others at once.
 */
export function followStoredCustomer(): () => void {
  // Whether another page has written to the storage. Only then is a missing record a sign-out; otherwise the storage
  // may just have been too full to hold it.
  let isChanged = false
  function follow(): void {
    // A page that is still starting looks again when the splash is over.
    if (!isChanged || store.getState().authenReducer.isShowSplash) return
    isChanged = false
    if (!isOutdated()) return
    // Also drops answers that are still on their way: they would be stored for the wrong customer.
    void resetClientStore()
    // An open dialog may say that the session has ended, and its button would sign out the next customer.
    service('showModal')({ show: false })
    store.dispatch({ type: 'RESET_ALL' })
  }
  const followFromSignIn = () => {
    if (!isAuthenApp(store.getState())) follow()
  }

  // The splash reads who is signed in when it appears. So the old one has to be gone before a new one can come.
  const followAfterSplash = () => void setTimeout(followFromSignIn)

  ActionStoreEmitter.on('IS_SIGNIN', followAfterSplash)
  const stops = [
    () => ActionStoreEmitter.off('IS_SIGNIN', followAfterSplash),
    onOutsideWrite(() => {
      isChanged = true
      if (!isTakenOver()) return followFromSignIn()
      // What is being sent would go on with the tokens of the next customer.
      void resetClientStore()
      follow()
    }),
    appState.subscribe((status) => {
      if (status === 'active') follow()
    }),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
