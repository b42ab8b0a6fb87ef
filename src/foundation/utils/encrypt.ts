/**
 * Encrypts a short text with a password. The till reads the result, so hash, rounds, salt and initialisation
 * vector are agreed with the back-end and can't be changed here.
 */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getSItem } from '@/foundation/storage/items'
import { crypto } from '@/platform/crypto'
import { settings } from '@/platform/settings'

export type Encrypted = {
  /** AES-256-CBC, as base64. */
  cipher: string
  /** 16 bytes, as hexadecimal. */
  iv: string
}

const ROUNDS = 65_536
const KEY_BYTES = 32

const fromHex = (hex: string) => Uint8Array.from(hex.match(/../g) ?? [], (byte) => Number.parseInt(byte, 16))
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0))

async function generateKey(password: string): Promise<Uint8Array> {
  const salt = await getSItem(CONST_STORAGE.KEY_SALT)
  if (!salt) throw new Error('There is no salt to make a key with.')
  const encoder = new TextEncoder()
  return crypto.pbkdf2Sha1(encoder.encode(password), encoder.encode(salt), ROUNDS, KEY_BYTES)
}

export async function encryptData(text: string, password: string): Promise<Encrypted> {
  const key = await generateKey(password)
  const iv = settings.INIT_VECTOR
  const cipher = await crypto.aesCbcEncrypt(new TextEncoder().encode(text), key, fromHex(iv))
  return { cipher: toBase64(cipher), iv }
}

export async function decryptData({ cipher, iv }: Encrypted, password: string): Promise<string> {
  const key = await generateKey(password)
  return new TextDecoder().decode(await crypto.aesCbcDecrypt(fromBase64(cipher), key, fromHex(iv)))
}
