/** The till code as screens show it. */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteKeys, getItem } from '@/foundation/storage/items'
import { getAccessApp } from '@/foundation/storage/records'
import { getSTOTP, LIFETIME, SHORTEST, type STOTPResult } from './stotp'

export type TillCode = {
  code: string
  barcode: string
  /** What a QR code says: the back-end's own text, or the digits alone. */
  qrCode: string
  expiresAt: number
}

const { FORCE_CODE_TOKEN, TOKEN_TOTP } = CONST_STORAGE

/** Gives nothing for a code that is about to expire, or that was stored while the phone's clock was wrong. */
function toTillCode(found?: STOTPResult): TillCode | undefined {
  if (!found) return undefined
  const { tokenTOTP: code, barcodeTOTP: barcode, qrcodeTOTP } = found
  const expiresAt = Number(found.expireTOTP)
  const left = expiresAt - Date.now()
  if (left <= SHORTEST || left > LIFETIME) return undefined
  return { code, barcode, qrCode: qrcodeTOTP || code, expiresAt }
}

/** The stored code or, unless `cachedOnly`, a new one. It needs no network, so there is one for every customer. */
export function readTillCode(cachedOnly = false): TillCode | undefined {
  // The device token stays after a sign-out, so the access token is looked at too: a code made during the sign-out
  // would be left for the next customer.
  const { access_token, deviceToken } = getAccessApp()
  if (!access_token || !deviceToken || getItem(FORCE_CODE_TOKEN) === '1') return undefined

  const stored = toTillCode(getSTOTP(cachedOnly, deviceToken))
  if (stored || cachedOnly) return stored
  deleteKeys([TOKEN_TOTP])
  return toTillCode(getSTOTP(false, deviceToken))
}
