import QuickCrypto from 'react-native-quick-crypto'
import type { Crypto } from './types'

/** Joins the parts. The library gives arrays of its own kind, the app wants plain ones. */
const bytes = (...parts: ArrayLike<number>[]): Uint8Array => {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0))
  let at = 0
  for (const part of parts) {
    joined.set(part, at)
    at += part.length
  }
  return joined
}

const cipherName = (key: Uint8Array) => `aes-${key.length * 8}-cbc`

export const crypto: Crypto = {
  randomBytes: (length) => bytes(QuickCrypto.randomBytes(length)),
  pbkdf2Sha1: (password, salt, rounds, length) =>
    new Promise((resolve, reject) => {
      QuickCrypto.pbkdf2(password, salt, rounds, length, 'sha1', (error, key) => {
        if (key) resolve(bytes(key))
        else reject(error ?? new Error('No key was derived.'))
      })
    }),
  aesCbcEncrypt: async (data, key, iv) => {
    const cipher = QuickCrypto.createCipheriv(cipherName(key), key, iv)
    return bytes(cipher.update(data) as Uint8Array, cipher.final() as Uint8Array)
  },
  aesCbcDecrypt: async (data, key, iv) => {
    const decipher = QuickCrypto.createDecipheriv(cipherName(key), key, iv)
    return bytes(decipher.update(data) as Uint8Array, decipher.final() as Uint8Array)
  },
}
