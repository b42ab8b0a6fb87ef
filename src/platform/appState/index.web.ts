import { backKey } from '../backKey/index.web'
import type { AppState, AppStateStatus } from './types'

const current = (): AppStateStatus => (document.visibilityState === 'hidden' ? 'background' : 'active')

export const appState: AppState = {
  current,
  subscribe: (listener) => {
    const tell = () => listener(current())
    document.addEventListener('visibilitychange', tell)
    // A window that stands beside others is never hidden, also when the customer leaves it for another one.
    window.addEventListener('focus', tell)
    return () => {
      document.removeEventListener('visibilitychange', tell)
      window.removeEventListener('focus', tell)
    }
  },
  exit: backKey.leavePage,
  uptime: () => performance.now(),
}
