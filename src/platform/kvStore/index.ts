import * as SecureStore from 'expo-secure-store'
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv'
// Not from the package's main file, which would load all its ciphers at the start.
import { randomBytes } from 'react-native-quick-crypto/src/random'
import { inTime } from '../inTime'
import { storageKey } from './storageKey'
import type { KeyValueStore, OnOutsideWrite, OpenKeyValueStore } from './types'

const STORE = 'app'
const KEY_NAME = 'fast-store-key'
// Pushes wake the app while the phone is locked: the key must be readable then too.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** Some phones' key stores never answer. */
const LONGEST_WAIT = 5000
const MOMENT = 300

type Store = Pick<MMKV, 'getString' | 'getBoolean' | 'set' | 'remove' | 'getAllKeys'>

let store: Store | undefined

function opened(): Store {
  if (!store) throw new Error('The key-value store was used before openKvStore() had ended.')
  return store
}

function inMemory(items = new Map<string, unknown>()): Store {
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

type Opened = { store: Store; encryptionKey: string }

async function openEncrypted(): Promise<Opened> {
  let encryptionKey = await SecureStore.getItemAsync(KEY_NAME, OPTIONS)
  if (!encryptionKey) {
    // 24 bytes are 32 letters, the longest key that the store takes.
    encryptionKey = randomBytes(24).toString('base64')
    // A backup brings the file to a new phone but not the key; read with another one it would be nonsense.
    deleteMMKV(STORE)
    await SecureStore.setItemAsync(KEY_NAME, encryptionKey, OPTIONS)
  }
  return { store: createMMKV({ id: STORE, encryptionKey, encryptionType: 'AES-256' }), encryptionKey }
}

/** Some phones' key stores fail now and then, and answer a moment later. */
async function openOnSecondTry(): Promise<Opened> {
  try {
    return await openEncrypted()
  } catch {
    await new Promise((resolve) => setTimeout(resolve, MOMENT))
    return openEncrypted()
  }
}

export const openKvStore: OpenKeyValueStore = async () => {
  if (store) return
  try {
    const found = await inTime(openOnSecondTry(), LONGEST_WAIT)
    store = found.store
    storageKey.value = found.encryptionKey
  } catch (error) {
    // In this run the customer has to sign in again. What was stored stays, and the next start finds it.
    console.warn('The phone gives no key: what the app stores is gone after a restart.', error)
    store = inMemory()
  }
}

/** Newest values that a full phone did not take. They last until the app ends. */
const unsaved = new Map<string, unknown>()

const storeOf = (key: string): Store => (unsaved.has(key) ? inMemory(unsaved) : opened())

export const kvStore: KeyValueStore = {
  getString: (key) => storeOf(key).getString(key),
  getBoolean: (key) => storeOf(key).getBoolean(key),
  set: (key, value) => {
    const target = opened()
    try {
      target.set(key, value)
      unsaved.delete(key)
    } catch {
      unsaved.set(key, value)
    }
  },
  delete: (key) => {
    unsaved.delete(key)
    opened().remove(key)
  },
  getAllKeys: () => [...new Set([...opened().getAllKeys(), ...unsaved.keys()])],
}

export const onOutsideWrite: OnOutsideWrite = () => () => {}
