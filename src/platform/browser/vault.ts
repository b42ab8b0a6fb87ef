import { vaultDatabase } from './database'

/** Cipher text with its initialisation vector. */
export type Sealed = { iv: Uint8Array; data: ArrayBuffer }

/**
 * Gives the key that is kept under `name`, or keeps a new one there. A damaged key stays, and the next name is tried:
 * so two pages that start together still end up with the same key.
 */
export async function keepKey<Stored, Key>(
  name: string,
  make: () => Promise<Stored>,
  open: (stored: Stored) => Promise<Key>,
): Promise<{ key: Key; isNew: boolean }> {
  for (let damaged = 0; ; damaged++) {
    const place = damaged ? `${name}-${damaged}` : name
    const stored = (await vaultDatabase.get(place)) as Stored | undefined
    if (stored === undefined) {
      const isNew = await vaultDatabase.putIfAbsent(place, await make())
      return { key: await open((await vaultDatabase.get(place)) as Stored), isNew }
    }
    try {
      return { key: await open(stored), isNew: false }
    } catch {
      // A damaged key opens nothing, so nothing is lost by leaving it behind.
    }
  }
}

const withNewVector = () => ({ name: 'AES-GCM', iv: window.crypto.getRandomValues(new Uint8Array(12)) })

const makeKey = () =>
  window.crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])

async function tryKey(key: CryptoKey): Promise<CryptoKey> {
  await window.crypto.subtle.encrypt(withNewVector(), key, new Uint8Array(1))
  return key
}

let key: Promise<CryptoKey> | undefined

/** The key of this browser. It can be used but never read, not even by a script of this page. */
export function vaultKey(): Promise<CryptoKey> {
  key ??= keepKey('key', makeKey, tryKey).then(
    (found) => found.key,
    (error) => {
      key = undefined
      throw error
    },
  )
  return key
}

export async function seal(data: Uint8Array): Promise<Sealed> {
  const rule = withNewVector()
  return {
    iv: rule.iv,
    data: await window.crypto.subtle.encrypt(rule, await vaultKey(), new Uint8Array(data)),
  }
}

export async function unseal({ iv, data }: Sealed): Promise<Uint8Array> {
  const rule = { name: 'AES-GCM', iv: new Uint8Array(iv) }
  return new Uint8Array(await window.crypto.subtle.decrypt(rule, await vaultKey(), data))
}

/** Ends when all that was to be written or deleted so far is done. */
let written: Promise<unknown> = Promise.resolve()

function write(work: () => Promise<void>): Promise<void> {
  const done = written.then(work)
  written = done.catch(() => {})
  return done
}

/**
 * Texts that lie sealed in the browser's database, which has room for large ones. Sealing takes a while, the longer the
 * text: without waiting for each other, a deleted text would come back and an older one replace a newer one.
 */
export const sealedTexts = {
  places: async (): Promise<string[]> => {
    await written
    return vaultDatabase.keys()
  },
  get: async (place: string): Promise<string | null> => {
    await written
    const sealed = (await vaultDatabase.get(place)) as Sealed | undefined
    return sealed ? new TextDecoder().decode(await unseal(sealed)) : null
  },
  set: (place: string, text: string): Promise<void> =>
    write(async () => vaultDatabase.put(place, await seal(new TextEncoder().encode(text)))),
  delete: (place: string): Promise<void> => write(() => vaultDatabase.delete(place)),
}
