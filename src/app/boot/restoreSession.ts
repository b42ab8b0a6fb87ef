import { forgetOtherNumber, initUserInfo, updateUserInfo } from '@/features/customer/requests/customer'
import { daysLeftUntilExpirationToken, refreshOAuthService } from '@/features/customer/requests/tokens'
import type { UserInfo } from '@/features/customer/state/userReducer'
import { isFirstTime, isSignIn } from '@/features/signIn/requests/authen'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSError } from '@/foundation/logging/logger'
import { getItem, setItem } from '@/foundation/storage/items'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { analytics } from '@/platform/analytics'
import { store } from '../store/store'
import { nameDeviceInLogs } from './nameDeviceInLogs'

const { ISFIRSTTIME, IS_SEEN_WELCOME, IS_NEED_LOGINCODE } = CONST_STORAGE

/** Tokens that live shorter than this are renewed at each start. */
const SHORTEST_DAYS = 30

/** The welcome screen comes back until the customer has passed it once. */
function noteFirstRun(): void {
  if (getItem(ISFIRSTTIME) === null) setItem(ISFIRSTTIME, true)
  else if (getItem(IS_SEEN_WELCOME)) store.dispatch(isFirstTime(false))
}

/** A damaged flag counts as set: asking for one code too many is safer than letting somebody in. */
export function isCodeDemanded(): boolean {
  const flag = getItem(IS_NEED_LOGINCODE)
  return flag !== null && flag !== 'false'
}

async function isSignedIn(): Promise<boolean> {
  const { access_token, expires_in, key } = getAccessApp()
  // If the app was closed right after a sign-in by code, the stored record is still that of the customer before.
  if (access_token && key) store.dispatch(forgetOtherNumber(key))
  const customer = getCustomer()
  if (!access_token) {
    // The sign-in greets the customer by name.
    if (customer.customerId) store.dispatch(updateUserInfo(customer as UserInfo))
    return false
  }
  if (typeof expires_in === 'number' && daysLeftUntilExpirationToken(expires_in) < SHORTEST_DAYS) {
    // Not awaited: the till code needs no token. If the old one is refused meanwhile, that call waits for the new one.
    void refreshOAuthService().catch(() => {})
  }
  return Boolean(customer.customerId) && !isCodeDemanded()
}

/**
 * What the splash waits for: brings back the stored customer and decides whether they are signed in. `onDecision`
 * hears it half a second before the next screen takes over.
 */
export async function restoreSession(onDecision: (signedIn: boolean) => void): Promise<void> {
  let signedIn = false
  try {
    store.dispatch(initUserInfo())
    nameDeviceInLogs()
    noteFirstRun()
    signedIn = await isSignedIn()
  } catch (error) {
    LoggerWSError('START_UP', 'session', String(error))
  }
  onDecision(signedIn)
  // Outside the `try`: without this the splash would stay for ever.
  void store.dispatch(isSignIn(signedIn))
  analytics.setCollectionEnabled(true)
}
