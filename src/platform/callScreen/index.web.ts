import type { CallScreen } from './types'

export const callScreen: CallScreen = {
  isAvailable: false,
  subscribe: () => () => {},
  onToken: () => () => {},
  endCall: () => {},
  removeEndCallTimer: () => {},
}
