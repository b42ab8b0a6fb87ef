import { isSignInOfOtherPage } from '@/features/signIn/requests/tokens'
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
  // Who is about to sign in here would take the tokens away from the customer who has just done so elsewhere.
  return isSomebodyIn && Boolean(customerId) && isSignInOfOtherPage()
}

/**
 * The pages of a browser share one storage. When a customer signs in or out on one of them, the others start anew with
 * what is stored: a page that still asks for the number at once, the others when the customer comes back to them.
 */
export function followStoredCustomer(): () => void {
  // Without this check, a storage that is too full to hold the customer's record would sign them out.
  let isChanged = false
  function follow(): void {
    // A page that is still starting looks again when the splash is over.
    if (!isChanged || store.getState().authenReducer.isShowSplash) return
    isChanged = false
    if (!isOutdated()) return
    // Also drops answers that are on their way, which would be stored.
    void resetClientStore()
    // It may say that the sign-in has ended, and its button would sign out the next customer.
    service('showModal')({ show: false })
    store.dispatch({ type: 'RESET_ALL' })
  }
  const followFromSignIn = () => {
    if (!isAuthenApp(store.getState())) follow()
  }

  // The splash looks who is here when it appears. So it has to be gone before it can come back.
  const followAfterSplash = () => void setTimeout(followFromSignIn)

  ActionStoreEmitter.on('IS_SIGNIN', followAfterSplash)
  const stops = [
    () => ActionStoreEmitter.off('IS_SIGNIN', followAfterSplash),
    onOutsideWrite(() => {
      isChanged = true
      followFromSignIn()
    }),
    appState.subscribe((status) => {
      if (status === 'active') follow()
    }),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
