import type { UnknownAction } from '@reduxjs/toolkit'
import { names } from '@/foundation/constants/names'
import { AT_REST, requestPhase } from './requestPhase'

/** `RESTORE_TOKEN` is answered by the slice of the sign-in flags, `CLEAR_STATE` by the root reducer. */
export const loginAction = names(
  'START_GET_TOKEN',
  'STOP_GET_TOKEN',
  'RESTORE_TOKEN',
  'CLEAR_STATE',
  'START_REFRESH_TOKEN',
  'STOP_REFRESH_TOKEN',
  'UPDATE_REFRESH_TOKEN',
)

/** The first four fields tell of the last sign-in with a number and a password. */
export const loginState = {
  ...AT_REST,
  isRefreshingToken: false,
  errorRefreshingToken: false,
  /** The last sign-in came back without a device token. */
  isNewAccount: false,
}

const grant = requestPhase(loginAction.START_GET_TOKEN, loginAction.STOP_GET_TOKEN)

export function loginReducer(state = loginState, action: UnknownAction): typeof loginState {
  switch (action.type) {
    case loginAction.START_GET_TOKEN:
    case loginAction.STOP_GET_TOKEN:
      return { ...state, ...grant(AT_REST, action), isNewAccount: action.isNewAccount === true }
    case loginAction.START_REFRESH_TOKEN:
      return { ...state, isRefreshingToken: true }
    case loginAction.STOP_REFRESH_TOKEN:
      return { ...state, isRefreshingToken: false, errorRefreshingToken: action.error === true }
    case loginAction.UPDATE_REFRESH_TOKEN:
      return { ...state, isRefreshingToken: action.isFetching === true }
    default:
      return state
  }
}
