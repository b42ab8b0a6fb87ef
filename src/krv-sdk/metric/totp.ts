import { hmac } from '@noble/hashes/hmac.js'
import { sha512 } from '@noble/hashes/sha2.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'

type TotpOptions = {
  /** The shared secret, as text. */
  key: string
  /** Milliseconds since the Unix epoch. */
  time: number
  /** Seconds for which a code stays the same. */
  period?: number
  digits?: number
}

/** Time-based one-time code after RFC 6238 with SHA-512. */
export function totp({ key, time, period = 30, digits = 6 }: TotpOptions): string {
  const step = Math.floor(time / 1000 / period)
  const counter = new DataView(new ArrayBuffer(8))
  counter.setUint32(0, Math.floor(step / 2 ** 32))
  counter.setUint32(4, step % 2 ** 32)

  const mac = hmac(sha512, utf8ToBytes(key), new Uint8Array(counter.buffer))
  const offset = mac[mac.length - 1] & 15
  const number = new DataView(mac.buffer, mac.byteOffset).getUint32(offset) & 0x7fffffff
  return String(number % 10 ** digits).padStart(digits, '0')
}
