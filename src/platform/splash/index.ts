import * as SplashScreen from 'expo-splash-screen'

/** The picture that the system shows while the app starts; browsers have none, and nothing happens there. */
export const splash = {
  /** Keeps the picture until `hide` is called. */
  hold: (): void => {
    SplashScreen.preventAutoHideAsync().catch(() => {})
  },
  hide: (): void => SplashScreen.hide(),
}
