import type { Updates } from './types'

export const updates: Updates = {
  checkForUpdate: async () => null,
  getUpdateMetadata: async () => null,
  sync: async () => {},
  notifyAppReady: () => {},
  clearUpdates: () => {},
  allowRestart: () => {},
  restartApp: () => {},
}
