import { encryptedStorage } from '../browser/encryptedStorage'
import type { AsyncStore } from './types'

// No earlier version of the app ever ran in a browser, so nothing plain has to be read here.
const store = encryptedStorage('older')

export const asyncStore: AsyncStore = {
  getAllKeys: async () => store.getAllKeys(),
  getItem: async (key) => store.getString(key) ?? null,
  setItem: async (key, value) => store.set(key, value),
  removeItem: async (key) => store.delete(key),
}
