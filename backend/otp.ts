import { createHmac } from 'node:crypto'

type TotpOptions = { digits: number; period: number }

/** Time-based one-time code (RFC 6238, SHA-512) as the app computes it; the key is the text itself. */
export function totp(key: string, time: number, { digits, period }: TotpOptions): string {
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(Math.floor(time / 1000 / period)))
  const mac = createHmac('sha512', key).update(counter).digest()
  const offset = mac[mac.length - 1] & 15
  const number = mac.readUInt32BE(offset) & 0x7fffffff
  return String(number % 10 ** digits).padStart(digits, '0')
}

/** Whether `code` belongs to this period or the one before: a code stays on the screen for a whole period. */
export const isTotpCurrent = (code: string, key: string, time: number, options: TotpOptions): boolean =>
  [time, time - options.period * 1000].some((moment) => totp(key, moment, options) === code)
