import type { StoreVersion } from './types'

export const storeVersion: StoreVersion = {
  check: async () => ({ shouldUpdate: false, storeVersion: '' }),
  startUpdate: async () => {},
}
