import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { isAuthenApp } from '@/foundation/store/selectors'
import { resetClientStore } from '@/network/graphqlBase'
import { appState } from '@/platform/appState'
import { store } from '../store/store'

/**
 * The pages of a browser share one sign-in. Who signed out in another page, or signed in there as somebody else, must
 * not find the customer before on this one: it starts anew with what is stored.
 */
export const followStoredCustomer = (): (() => void) =>
  appState.subscribe((status) => {
    const state = store.getState()
    if (status !== 'active' || !isAuthenApp(state)) return
    const isSame = getCustomer().phoneNumber === state.userReducer.userInfo.phoneNumber
    if (isSame && getAccessApp().access_token) return
    void resetClientStore()
    store.dispatch({ type: 'RESET_ALL' })
  })
