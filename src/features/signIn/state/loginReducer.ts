export const loginState = {
  isFetching: false,
  isSuccess: false,
  isError: false,
  msgError: '',
  isRefreshingToken: false,
  errorRefreshingToken: false,
  /** The last sign-in came back without a device token. */
  isNewAccount: false,
}

export function loginReducer(state = loginState) {
  return state
}
