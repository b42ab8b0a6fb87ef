import { change, event, sliceReducer, typesOf } from '@/features/request/events'

const signedIn = (isSignIn = true) => ({ isSignIn })

export const authen = {
  splash: event('SHOW_SPLASH', (isShowSplash: boolean = true) => ({ isShowSplash })),
  firstTime: event('IS_FIRST_TIME', (isFirstTime: boolean) => ({ isFirstTime })),
  signIn: event('IS_SIGNIN', signedIn),
  token: event('RESTORE_TOKEN', (token: unknown = null) => ({ token })),
  acceptCall: event('SET_SIGNIN_ACCEPT_CALL', signedIn),
}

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

/** Feature modules send these actions too, and may leave out a field: nobody is signed in by that. */
export const authenReducer = sliceReducer(authenState, (on) => {
  on(authen.splash, (state, { isShowSplash = false }) => change(state, { isShowSplash }))
  on(authen.firstTime, (state, { isFirstTime = false }) => change(state, { isFirstTime }))
  on(authen.signIn, (state, { isSignIn = false }) => change(state, { isShowSplash: false, isSignIn }))
  on(authen.token, (state, { token = null }) => change(state, { token }))
  on(authen.acceptCall, (state, { isSignIn = false }) => change(state, { isSignIn }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const authenAction = typesOf(authen)
