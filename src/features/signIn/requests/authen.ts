/** Whether a customer is signed in, and how far the phone's clock is off. */
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getCustomer } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { sleep } from '@/foundation/utils/timers'
import { queries } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'
import { authenAction } from '../state/authenReducer'

/** Every way into the app ends with this. It takes the splash screen down, also when nobody is signed in. */
export const isSignIn =
  (signedIn = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession()
    await sleep(500)
    // Whoever has signed out meanwhile must not find the app open.
    const isIn = signedIn && session === currentSession()
    dispatch({ type: authenAction.IS_SIGNIN, isSignIn: isIn })
    // The last sign-out has dropped it, and the next start is far: the till would refuse this phone's codes.
    if (isIn && storage.getItem(CONST_STORAGE.DELTA_TIME) === null) void askDeltaTime()
  }

export const setIsSignInWhenAcceptCall =
  (signedIn = true): AppThunk =>
  (dispatch) => {
    dispatch({ type: authenAction.SET_SIGNIN_ACCEPT_CALL, isSignIn: signedIn })
  }

export const isFirstTime =
  (firstTime: boolean): AppThunk =>
  (dispatch) => {
    dispatch({ type: authenAction.IS_FIRST_TIME, isFirstTime: firstTime })
  }

export const show_splash =
  (isShowSplash = true): AppThunk =>
  (dispatch) => {
    dispatch({ type: authenAction.SHOW_SPLASH, isShowSplash })
  }

export const set_token =
  (token: unknown = null): AppThunk =>
  (dispatch) => {
    dispatch({ type: authenAction.RESTORE_TOKEN, token })
  }

/** Keeps what has to be added to the phone's clock, in milliseconds, so that its codes are those of the server. */
async function askDeltaTime(): Promise<void> {
  const session = currentSession()
  const uri = API_CONST.API_REQUEST_GRAPHQL_CDP
  type Answer = { getDeltaTimeIdentify?: { deltaTime?: number } }
  try {
    const answer = await graphqlBase<Answer>(
      'query',
      queries.getDeltaTime,
      { deltaTime: Date.now() },
      { uri },
    )
    const delta = answer.getDeltaTimeIdentify?.deltaTime
    if (delta && session === currentSession()) storage.setItem(CONST_STORAGE.DELTA_TIME, String(delta))
  } catch {
    // The last known difference still serves.
  }
}

/** For the start of the app; without a customer on this phone there is no till code to compute. */
export async function getDeltaTime(): Promise<void> {
  if (getCustomer().customerId) await askDeltaTime()
}
