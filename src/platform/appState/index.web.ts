import { backKey } from '../backKey/index.web'
import type { AppState, AppStateStatus } from './types'

const current = (): AppStateStatus => (document.visibilityState === 'hidden' ? 'background' : 'active')

export const appState: AppState = {
  current,
  subscribe: (listener) => {
    const tell = () => listener(current())
    document.addEventListener('visibilitychange', tell)
    return () => document.removeEventListener('visibilitychange', tell)
  },
  exit: backKey.leavePage,
  uptime: () => performance.now(),
}
