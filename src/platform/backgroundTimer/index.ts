import { BackgroundTimer as NitroTimer } from 'react-native-nitro-bg-timer'
import type { BackgroundTimer } from './types'

export const backgroundTimer: BackgroundTimer = {
  setTimeout: (run, ms) => NitroTimer.setTimeout(run, ms),
  clearTimeout: (id) => NitroTimer.clearTimeout(id),
  setInterval: (run, ms) => NitroTimer.setInterval(run, ms),
  clearInterval: (id) => NitroTimer.clearInterval(id),
}
