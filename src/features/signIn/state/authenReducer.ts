export const authenState = {
  isFirstTime: true,
  isShowSplash: true,
  isSignIn: false,
  isLoading: false,
  isSearching: false,
  isSuccess: false,
  isError: false,
  token: null as unknown,
}

export function authenReducer(state = authenState) {
  return state
}
