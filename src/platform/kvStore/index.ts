import * as SecureStore from 'expo-secure-store'
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv'
import QuickCrypto from 'react-native-quick-crypto'
import type { KeyValueStore, OnOutsideWrite, OpenKeyValueStore } from './types'

const STORE = 'app'
const KEY_NAME = 'fast-store-key'
// Pushes wake the app while the phone is locked: the key must be readable then too.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

type Store = Pick<MMKV, 'getString' | 'getBoolean' | 'set' | 'remove' | 'getAllKeys'>

let store: Store | undefined

function opened(): Store {
  if (!store) throw new Error('The key-value store was used before openKvStore() had ended.')
  return store
}

function inMemory(): Store {
  const items = new Map<string, unknown>()
  const read = (type: string) => (key: string) =>
    typeof items.get(key) === type ? items.get(key) : undefined
  return {
    getString: read('string') as Store['getString'],
    getBoolean: read('boolean') as Store['getBoolean'],
    set: (key, value) => void items.set(key, value),
    remove: (key) => items.delete(key),
    getAllKeys: () => [...items.keys()],
  }
}

async function openEncrypted(): Promise<Store> {
  let encryptionKey = await SecureStore.getItemAsync(KEY_NAME, OPTIONS)
  if (!encryptionKey) {
    // 24 bytes are 32 letters, the longest key that the store takes.
    encryptionKey = QuickCrypto.randomBytes(24).toString('base64')
    // A backup brings the file to a new phone but not the key; read with another one it would be nonsense.
    deleteMMKV(STORE)
    await SecureStore.setItemAsync(KEY_NAME, encryptionKey, OPTIONS)
  }
  return createMMKV({ id: STORE, encryptionKey, encryptionType: 'AES-256' })
}

export const openKvStore: OpenKeyValueStore = async () => {
  try {
    store ??= await openEncrypted()
  } catch (error) {
    // Some phones' key stores fail now and then. The customer signs in again, and the next start finds all items.
    console.warn('The phone gives no key: what the app stores is gone after a restart.', error)
    store = inMemory()
  }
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

export const onOutsideWrite: OnOutsideWrite = () => () => {}
