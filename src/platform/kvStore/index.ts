import * as SecureStore from 'expo-secure-store'
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv'
import QuickCrypto from 'react-native-quick-crypto'
import type { KeyValueStore, OpenKeyValueStore } from './types'

const STORE = 'app'
const KEY_NAME = 'fast-store-key'
// Pushes wake the app while the phone is locked: the key must be readable then too.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

let store: MMKV | undefined

function opened(): MMKV {
  if (!store) throw new Error('The key-value store was used before openKvStore() had ended.')
  return store
}

export const openKvStore: OpenKeyValueStore = async () => {
  if (store) return
  let encryptionKey = await SecureStore.getItemAsync(KEY_NAME, OPTIONS)
  if (!encryptionKey) {
    // 24 bytes are 32 letters, the longest key that the store takes.
    encryptionKey = QuickCrypto.randomBytes(24).toString('base64')
    // A backup brings the file to a new phone but not the key; read with another one it would be nonsense.
    deleteMMKV(STORE)
    await SecureStore.setItemAsync(KEY_NAME, encryptionKey, OPTIONS)
  }
  store = createMMKV({ id: STORE, encryptionKey, encryptionType: 'AES-256' })
}

export const kvStore: KeyValueStore = {
  getString: (key) => opened().getString(key),
  getBoolean: (key) => opened().getBoolean(key),
  set: (key, value) => opened().set(key, value),
  delete: (key) => {
    opened().remove(key)
  },
  getAllKeys: () => opened().getAllKeys(),
}
