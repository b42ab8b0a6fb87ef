import { vaultDatabase } from './database'

/** Cipher text with its initialisation vector. */
export type Sealed = { iv: Uint8Array; data: ArrayBuffer }

async function readKey(): Promise<CryptoKey> {
  const stored = await vaultDatabase.get('key')
  if (stored) return stored as CryptoKey
  const fresh = await window.crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  await vaultDatabase.putIfAbsent('key', fresh)
  return (await vaultDatabase.get('key')) as CryptoKey
}

let key: Promise<CryptoKey> | undefined

/** The key of this browser. It can be used but never read, not even by a script of this page. */
function vaultKey(): Promise<CryptoKey> {
  key ??= readKey().catch((error) => {
    key = undefined
    throw error
  })
  return key
}

export async function seal(data: Uint8Array): Promise<Sealed> {
  const iv = window.crypto.getRandomValues(new Uint8Array(12))
  const rule = { name: 'AES-GCM', iv }
  return { iv, data: await window.crypto.subtle.encrypt(rule, await vaultKey(), new Uint8Array(data)) }
}

export async function unseal({ iv, data }: Sealed): Promise<Uint8Array> {
  const rule = { name: 'AES-GCM', iv: new Uint8Array(iv) }
  return new Uint8Array(await window.crypto.subtle.decrypt(rule, await vaultKey(), data))
}
