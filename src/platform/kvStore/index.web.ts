import { encryptedStorage, openEncryptedStorage } from '../browser/encryptedStorage'
import type { KeyValueStore, OpenKeyValueStore } from './types'

export const kvStore: KeyValueStore = encryptedStorage('fast')
export const openKvStore: OpenKeyValueStore = openEncryptedStorage
