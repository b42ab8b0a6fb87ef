import type { UnknownAction } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'

export const authenAction = names(
  'SHOW_SPLASH',
  'IS_FIRST_TIME',
  'IS_SIGNIN',
  'RESTORE_TOKEN',
  'SET_SIGNIN_ACCEPT_CALL',
)

/** From the first three the app chooses its navigator. */
export const authenState = {
  isFirstTime: true,
  isShowSplash: true,
  isSignIn: false,
  // Nothing sets these four; feature modules read them.
  isLoading: false,
  isSearching: false,
  isSuccess: false,
  isError: false,
  token: null as unknown,
}

type Payload = Partial<typeof authenState>

export function authenReducer(state = authenState, action: UnknownAction): typeof authenState {
  const { isSignIn = false, isShowSplash = false, isFirstTime = false, token = null } = action as Payload
  switch (action.type) {
    case authenAction.RESTORE_TOKEN:
      return { ...state, token }
    case authenAction.SHOW_SPLASH:
      return { ...state, isShowSplash }
    case authenAction.IS_FIRST_TIME:
      return { ...state, isFirstTime }
    case authenAction.IS_SIGNIN:
      return { ...state, isShowSplash: false, isSignIn }
    case authenAction.SET_SIGNIN_ACCEPT_CALL:
      return { ...state, isSignIn }
    default:
      return state
  }
}
