import { backKey } from '../backKey/index.web'
import type { AppState, AppStateStatus } from './types'

const current = (): AppStateStatus => (document.visibilityState === 'hidden' ? 'background' : 'active')

export const appState: AppState = {
  current,
  subscribe: (listener) => {
    const tell = () => listener(current())
    document.addEventListener('visibilitychange', tell)
    // A window beside others is never hidden: the customer leaves it and comes back all the same.
    window.addEventListener('focus', tell)
    return () => {
      document.removeEventListener('visibilitychange', tell)
      window.removeEventListener('focus', tell)
    }
  },
  exit: backKey.leavePage,
  uptime: () => performance.now(),
}
