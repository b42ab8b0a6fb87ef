import type { StoreVersion } from './types'

/** Loaded when it is needed: the native part is missing in builds without a store, and importing it would fail. */
const load = () => import('expo-in-app-updates')

export const storeVersion: StoreVersion = {
  check: async () => {
    const { checkForUpdate } = await load()
    const { updateAvailable, storeVersion: version } = await checkForUpdate()
    return { shouldUpdate: updateAvailable, storeVersion: version }
  },
  startUpdate: async () => {
    const { startUpdate } = await load()
    await startUpdate(false)
  },
}
