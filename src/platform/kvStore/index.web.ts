import { xchacha20poly1305 } from '@noble/ciphers/chacha.js'
import { vaultDatabase } from '../browser/database'
import { type Sealed, seal, unseal } from '../browser/vault'
import type { KeyValueStore, OpenKeyValueStore } from './types'

/**
 * Items lie encrypted in the page's local storage. Their key is random, kept sealed with the browser's
 * unreadable key and in the clear only in memory. The cipher runs in script, so that a write is on the disk
 * when the call returns: the browser's own engine answers later, and a reload in between would lose the item.
 */
const PREFIX = 'app/'
const NONCE_LENGTH = 24

/** Missing until the store is open, and for good where the browser keeps no keys: then items live in memory. */
let key: Uint8Array | undefined
const memory = new Map<string, string | boolean>()
/** What was decrypted last, beside the stored text that it came from; another page may have changed that. */
const decrypted = new Map<string, { stored: string; value: string | boolean }>()

function toText(bytes: Uint8Array): string {
  let text = ''
  for (let at = 0; at < bytes.length; at += 8192) {
    text += String.fromCharCode(...bytes.subarray(at, at + 8192))
  }
  return btoa(text)
}

function encrypt(value: string | boolean, secret: Uint8Array): string {
  const nonce = window.crypto.getRandomValues(new Uint8Array(NONCE_LENGTH))
  const cipher = xchacha20poly1305(secret, nonce).encrypt(new TextEncoder().encode(JSON.stringify(value)))
  const whole = new Uint8Array(NONCE_LENGTH + cipher.length)
  whole.set(nonce)
  whole.set(cipher, NONCE_LENGTH)
  return toText(whole)
}

function decrypt(stored: string, secret: Uint8Array): string | boolean | undefined {
  try {
    const whole = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0))
    const plain = xchacha20poly1305(secret, whole.subarray(0, NONCE_LENGTH)).decrypt(
      whole.subarray(NONCE_LENGTH),
    )
    return JSON.parse(new TextDecoder().decode(plain))
  } catch {
    // Written with a key that the browser has since deleted, or damaged: as good as absent.
    return undefined
  }
}

function read(name: string): string | boolean | undefined {
  if (!key) return memory.get(name)
  const stored = localStorage.getItem(PREFIX + name)
  if (stored === null) return undefined
  const known = decrypted.get(name)
  if (known?.stored === stored) return known.value
  const value = decrypt(stored, key)
  if (value !== undefined) decrypted.set(name, { stored, value })
  return value
}

export const kvStore: KeyValueStore = {
  getString: (name) => {
    const value = read(name)
    return typeof value === 'string' ? value : undefined
  },
  getBoolean: (name) => {
    const value = read(name)
    return typeof value === 'boolean' ? value : undefined
  },
  set: (name, value) => {
    if (!key) {
      memory.set(name, value)
      return
    }
    const stored = encrypt(value, key)
    localStorage.setItem(PREFIX + name, stored)
    decrypted.set(name, { stored, value })
  },
  delete: (name) => {
    memory.delete(name)
    decrypted.delete(name)
    if (key) localStorage.removeItem(PREFIX + name)
  },
  getAllKeys: () =>
    key
      ? Object.keys(localStorage)
          .filter((name) => name.startsWith(PREFIX))
          .map((name) => name.slice(PREFIX.length))
      : [...memory.keys()],
}

async function readStoreKey(): Promise<Uint8Array> {
  const stored = (await vaultDatabase.get('store-key')) as Sealed | undefined
  if (stored) return unseal(stored)
  await vaultDatabase.putIfAbsent('store-key', await seal(window.crypto.getRandomValues(new Uint8Array(32))))
  return unseal((await vaultDatabase.get('store-key')) as Sealed)
}

export const openKvStore: OpenKeyValueStore = async () => {
  if (key) return
  try {
    key = await readStoreKey()
  } catch (error) {
    // Some browsers keep no keys in private windows; tokens are not written in the clear for that.
    console.warn('This browser keeps no keys: what the app stores is gone after a reload.', error)
    return
  }
  for (const [name, value] of memory) kvStore.set(name, value)
  memory.clear()
}
