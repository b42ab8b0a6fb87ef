import { BackHandler, AppState as NativeAppState } from 'react-native'
import type { AppState, AppStateStatus } from './types'

const read = (state: string | null): AppStateStatus =>
  state === 'active' || state === 'inactive' ? state : 'background'

/**
 * On phones `performance.now()` doesn't begin with the app. React Native tells when the process began, by the same
 * clock.
 */
type StartupTiming = { rnStartupTiming?: { startTime?: number | null } }

export const appState: AppState = {
  current: () => read(NativeAppState.currentState),
  subscribe: (listener) => {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(read(state)))
    return () => subscription.remove()
  },
  exit: () => BackHandler.exitApp(),
  uptime: () => performance.now() - ((performance as StartupTiming).rnStartupTiming?.startTime ?? 0),
}
