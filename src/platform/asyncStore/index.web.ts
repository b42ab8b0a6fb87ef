import { kvStore } from '../kvStore'
import type { AsyncStore } from './types'

/** No earlier version of the app ever ran in a browser, so this is a corner of the fast, encrypted store. */
const PREFIX = 'older/'

export const asyncStore: AsyncStore = {
  getAllKeys: async () =>
    kvStore
      .getAllKeys()
      .filter((key) => key.startsWith(PREFIX))
      .map((key) => key.slice(PREFIX.length)),
  getItem: async (key) => kvStore.getString(PREFIX + key) ?? null,
  setItem: async (key, value) => kvStore.set(PREFIX + key, value),
  removeItem: async (key) => kvStore.delete(PREFIX + key),
}
