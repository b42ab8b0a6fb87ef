import { store } from '../store/store'
import { preload } from './LazyScreen'
import { firstLoginRoute, type Route, routes } from './routes'

export const loadMain = async () => (await import('./MainNavigator')).MainNavigator
export const loadSignIn = async () => (await import('./SignInNavigator')).SignInNavigator

const preloadRoute = (list: readonly Route[], name: string) =>
  preload(list.find((route) => route.name === name)?.load)

/** Fetches what comes after the splash while that still stands. */
export function preloadNext(signedIn: boolean): void {
  const { authenReducer, userReducer } = store.getState()
  preload(signedIn ? loadMain : loadSignIn)
  if (signedIn) preloadRoute(routes.tabs, 'Home')
  else if (authenReducer.isFirstTime) preloadRoute(routes.signIn, 'Welcome')
  else preloadRoute(routes.login, firstLoginRoute(Boolean(userReducer.userInfo?.phoneNumber)))
}
