import type { KeyValueStore, OpenKeyValueStore } from './types'

export const openKvStore: OpenKeyValueStore = async () => {}
export const kvStore: KeyValueStore = {
  getString: () => undefined,
  getBoolean: () => undefined,
  set: () => {},
  delete: () => {},
  getAllKeys: () => [],
}
