import type { Crypto } from './types'

// The browser's functions refuse bytes in shared memory, and the compiler can't see that these lie elsewhere. A copy
// always does.
const own = (data: Uint8Array) => new Uint8Array(data)

const aesKey = (key: Uint8Array, use: 'encrypt' | 'decrypt') =>
  window.crypto.subtle.importKey('raw', own(key), 'AES-CBC', false, [use])

export const crypto: Crypto = {
  randomBytes: (length) => window.crypto.getRandomValues(new Uint8Array(length)),
  pbkdf2Sha1: async (password, salt, rounds, length) => {
    const { subtle } = window.crypto
    const base = await subtle.importKey('raw', own(password), 'PBKDF2', false, ['deriveBits'])
    const rule = { name: 'PBKDF2', hash: 'SHA-1', salt: own(salt), iterations: rounds }
    return new Uint8Array(await subtle.deriveBits(rule, base, length * 8))
  },
  aesCbcEncrypt: async (data, key, iv) => {
    const rule = { name: 'AES-CBC', iv: own(iv) }
    return new Uint8Array(await window.crypto.subtle.encrypt(rule, await aesKey(key, 'encrypt'), own(data)))
  },
  aesCbcDecrypt: async (data, key, iv) => {
    const rule = { name: 'AES-CBC', iv: own(iv) }
    return new Uint8Array(await window.crypto.subtle.decrypt(rule, await aesKey(key, 'decrypt'), own(data)))
  },
}
