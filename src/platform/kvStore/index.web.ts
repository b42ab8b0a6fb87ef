import { encryptedStorage, openEncryptedStorage } from '../browser/encryptedStorage'
import type { KeyValueStore, OnOutsideWrite, OpenKeyValueStore } from './types'

export const kvStore: KeyValueStore = encryptedStorage('fast')
export const openKvStore: OpenKeyValueStore = openEncryptedStorage

export const onOutsideWrite: OnOutsideWrite = (listener) => {
  window.addEventListener('storage', listener)
  return () => window.removeEventListener('storage', listener)
}
