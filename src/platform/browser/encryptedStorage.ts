import { xchacha20poly1305 } from '@noble/ciphers/chacha.js'
import type { KeyValueStore } from '../kvStore/types'
import { keepKey, seal, unseal, vaultKey } from './vault'

/**
 * Items lie encrypted in the page's local storage. Their key is random, kept sealed with the browser's
 * unreadable key and in the clear only in memory. The cipher runs in script, so that a write is on the disk
 * when the call returns: the browser's own engine answers later, and a reload in between would lose the item.
 */
const AREA = 'app/'
const NONCE_LENGTH = 24

/** Missing until the storage is open, and for good where the browser keeps no keys. */
let key: Uint8Array | undefined
/**
 * The last known value of each place, with the stored text that it belongs to (null: none). When another page has
 * changed the stored text, the value is out of date.
 */
const latest = new Map<string, { stored: string | null; value: string | boolean }>()

function toText(bytes: Uint8Array): string {
  let text = ''
  for (let at = 0; at < bytes.length; at += 8192) {
    text += String.fromCharCode(...bytes.subarray(at, at + 8192))
  }
  return btoa(text)
}

function encrypt(value: unknown, secret: Uint8Array): Uint8Array {
  const nonce = window.crypto.getRandomValues(new Uint8Array(NONCE_LENGTH))
  const cipher = xchacha20poly1305(secret, nonce).encrypt(new TextEncoder().encode(JSON.stringify(value)))
  const whole = new Uint8Array(NONCE_LENGTH + cipher.length)
  whole.set(nonce)
  whole.set(cipher, NONCE_LENGTH)
  return whole
}

/** Gives nothing for a text that is damaged, or was changed by somebody without the key. */
function decrypt(whole: Uint8Array, secret: Uint8Array): unknown {
  try {
    const cipher = xchacha20poly1305(secret, whole.subarray(0, NONCE_LENGTH))
    return JSON.parse(new TextDecoder().decode(cipher.decrypt(whole.subarray(NONCE_LENGTH))))
  } catch {
    return undefined
  }
}

function decryptText(stored: string, secret: Uint8Array): string | boolean | undefined {
  try {
    const whole = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0))
    return decrypt(whole, secret) as string | boolean | undefined
  } catch {
    return undefined
  }
}

const readStored = (place: string) => (key ? localStorage.getItem(place) : null)

function read(place: string): string | boolean | undefined {
  const stored = readStored(place)
  const known = latest.get(place)
  if (known?.stored === stored) return known.value
  const value = key && stored !== null ? decryptText(stored, key) : undefined
  if (value !== undefined) latest.set(place, { stored, value })
  return value
}

function write(place: string, value: string | boolean): void {
  if (key) {
    try {
      localStorage.setItem(place, toText(encrypt(value, key)))
    } catch {
      // The browser's storage is full: the new value lasts as long as the page.
    }
  }
  latest.set(place, { stored: readStored(place), value })
}

function remove(place: string): void {
  latest.delete(place)
  if (key) localStorage.removeItem(place)
}

function places(): string[] {
  const unstored = [...latest].filter(([, { stored }]) => stored === null).map(([place]) => place)
  return key ? [...new Set([...Object.keys(localStorage), ...unstored])] : unstored
}

/** For records that lie elsewhere in the browser: encrypts one with the key of this storage. */
export function sealRecord(record: object): Uint8Array {
  if (!key) throw new Error('This browser keeps no keys.')
  return encrypt(record, key)
}

/** Nothing when the record can't be read. */
export const openRecord = (sealed: Uint8Array): unknown => key && decrypt(sealed, key)

/** A part of the storage with names of its own. */
export function encryptedStorage(name: string): KeyValueStore {
  const area = `${AREA}${name}/`
  return {
    getString: (item) => {
      const value = read(area + item)
      return typeof value === 'string' ? value : undefined
    },
    getBoolean: (item) => {
      const value = read(area + item)
      return typeof value === 'boolean' ? value : undefined
    },
    set: (item, value) => write(area + item, value),
    delete: (item) => remove(area + item),
    getAllKeys: () =>
      places()
        .filter((place) => place.startsWith(area))
        .map((place) => place.slice(area.length)),
  }
}

async function readStorageKey(): Promise<Uint8Array> {
  // Fails here where a browser keeps keys but no items. Later each read would, and the app not start.
  localStorage.getItem(AREA)
  const make = () => seal(window.crypto.getRandomValues(new Uint8Array(32)))
  // `vaultKey()` stands here to fail where the browser gives no key. The storage's own key is sealed with that one, so
  // it would otherwise count as damaged, and be replaced.
  const [found] = await Promise.all([keepKey('storage-key', make, unseal), vaultKey()])
  if (found.isNew) {
    // Whatever lies there was written with a key that is gone.
    for (const place of Object.keys(localStorage)) {
      if (place.startsWith(AREA)) localStorage.removeItem(place)
    }
  }
  return found.key
}

export async function openEncryptedStorage(): Promise<void> {
  if (key) return
  try {
    key = await readStorageKey()
  } catch (error) {
    // Some browsers keep no keys in private windows. Nothing is stored unencrypted there instead.
    console.warn('This browser keeps no keys: what the app stores is gone after a reload.', error)
    return
  }
  for (const [place, { value }] of [...latest]) write(place, value)
}
