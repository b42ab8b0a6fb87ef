import { store } from '../store/store'
import { preload, preloadRoute } from './LazyScreen'
import { preloadMain } from './loadMain'
import { firstLoginRoute, routes } from './routes'

export const loadSignIn = async () => (await import('./SignInNavigator')).SignInNavigator

/** Loads the code of the next screen while the splash is still shown. */
export function preloadNext(signedIn: boolean): void {
  const { authenReducer, userReducer } = store.getState()
  if (signedIn) {
    preloadMain()
    return
  }
  preload(loadSignIn)
  if (authenReducer.isFirstTime) preloadRoute(routes.signIn, 'Welcome')
  else preloadRoute(routes.login, firstLoginRoute(Boolean(userReducer.userInfo?.phoneNumber)))
}
