import { service } from '@/foundation/services'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { isAuthenApp } from '@/foundation/store/selectors'
import { resetClientStore } from '@/network/graphqlBase'
import { appState } from '@/platform/appState'
import { onOutsideWrite } from '@/platform/kvStore'
import { store } from '../store/store'

/**
 * The pages of a browser share one storage. When the customer signs out on one of them, or another customer signs in,
 * the others start anew with what is stored.
 */
export function followStoredCustomer(): () => void {
  // Without this check, a storage that is too full to hold the customer's record would sign them out.
  let isChanged = false
  const stopWatching = onOutsideWrite(() => {
    isChanged = true
  })
  const stopFollowing = appState.subscribe((status) => {
    const state = store.getState()
    if (status !== 'active' || !isChanged || !isAuthenApp(state)) return
    isChanged = false
    const isSame = getCustomer().phoneNumber === state.userReducer.userInfo.phoneNumber
    if (isSame && getAccessApp().access_token) return
    void resetClientStore()
    // It may say that the sign-in has ended, and its button would sign out the next customer.
    service('showModal')({ show: false })
    store.dispatch({ type: 'RESET_ALL' })
  })
  return () => {
    stopWatching()
    stopFollowing()
  }
}
