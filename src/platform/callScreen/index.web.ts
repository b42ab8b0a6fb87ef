import type { CallScreen } from './types'

export const callScreen: CallScreen = {
  isAvailable: false,
  subscribe: () => () => {},
  endCall: () => {},
  getStoredPayload: async () => null,
  removeEndCallTimer: () => {},
}
