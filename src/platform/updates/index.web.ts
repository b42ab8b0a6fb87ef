import type { Updates } from './types'

/** Loaded later, since the first screen doesn't need it. */
const load = () => import('./pageUpdates')

export const updates: Updates = {
  checkForUpdate: async () => (await load()).checkForUpdate(),
  getUpdateMetadata: async (state) => (await load()).getUpdateMetadata(state),
  sync: async (options) => (await load()).sync(options),
  // A page that doesn't start is mended on the server, for everybody.
  notifyAppReady: () => {},
  allowRestart: () => {},
  restartApp: () => {
    load().then(
      ({ restart }) => restart(),
      () => {},
    )
  },
}
