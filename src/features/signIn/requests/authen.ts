/** Whether a customer is signed in, and how far the phone's clock is off. */
import { keepClockDifference } from '@/device/tillCode/stotp'
import { authen } from '@/features/customer/state/authenReducer'
import { call } from '@/features/request/call'
import { asThunk } from '@/features/request/events'
import type { AppThunk } from '@/features/slices'
import { dispatch } from '@/features/store'
import { API_CONST } from '@/foundation/constants/api'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { sleep } from '@/foundation/utils/timers'
import { queries } from '@/network/graphql'
// biome-ignore lint/style/noRestrictedImports: opens the app, which is no request
import { currentSession } from '@/network/session'

/** Opens the app, or with `false` the sign-in. Either way the splash screen goes. */
export const isSignIn =
  (signedIn = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession()
    // Sign-out deletes the difference, and only the app's start asks for it. Without it the till refuses this phone's
    // codes, the first of which is made when the app opens.
    if (signedIn && storage.getItem(CONST_STORAGE.DELTA_TIME) === null) void dispatch(askDeltaTime())
    await sleep(500)
    // A customer who has signed out meanwhile must not find the app open.
    const isIn = signedIn && session === currentSession()
    dispatch(authen.signIn(isIn))
  }

export const setIsSignInWhenAcceptCall = asThunk(authen.acceptCall)
export const isFirstTime = asThunk(authen.firstTime)

/** Asks what has to be added to the phone's clock, in milliseconds, so that its codes are those of the server. */
const askDeltaTime = () =>
  call({
    document: queries.getDeltaTime,
    variables: { deltaTime: Date.now() },
    uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
    at: 'getDeltaTimeIdentify.deltaTime',
    read: Number,
    // 0 too: an older difference would stay otherwise, and the till refuse this phone's codes.
    events: { succeed: (delta) => keepDeltaTime(delta) },
  })

const keepDeltaTime =
  (delta: number): AppThunk =>
  () => {
    if (Number.isFinite(delta)) keepClockDifference(delta)
  }

/** For the start of the app; without a customer on this phone there is no till code to compute. */
export async function getDeltaTime(): Promise<void> {
  if (getCustomer().customerId) await dispatch(askDeltaTime())
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const show_splash = asThunk(authen.splash)
export const set_token = asThunk(authen.token)
