import { service } from '@/foundation/services'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { isAuthenApp } from '@/foundation/store/selectors'
import { resetClientStore } from '@/network/graphqlBase'
import { appState } from '@/platform/appState'
import { onOutsideWrite } from '@/platform/kvStore'
import { store } from '../store/store'

/**
 * The pages of a browser share one sign-in. Who signed out in another page, or signed in there as somebody else, must
 * not find the customer before on this one: it starts anew with what is stored.
 */
export function followStoredCustomer(): () => void {
  // Only then: a store that is full lacks the customer as well, and must not sign them out.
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
    // The word that a sign-in has ended would end the next customer's.
    service('showModal')({ show: false })
    store.dispatch({ type: 'RESET_ALL' })
  })
  return () => {
    stopWatching()
    stopFollowing()
  }
}
