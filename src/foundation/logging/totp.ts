import { storage } from '@/foundation/storage/storage'
import { serverTime } from '@/foundation/utils/serverTime'
import { totp } from '@/krv-sdk/metric/totp'
import { settings } from '@/platform/settings'

const CODE = 'TOTP'
const RENEW_AT = 'NEXT_TOTP'
const LIFETIME_MS = 30_000

function generateTOTP(): string {
  const now = Date.now()
  const code = totp({ key: settings.LOG_SERVICE_OTP_KEY, time: serverTime(now) })
  storage.setItem(CODE, code)
  storage.setItem(RENEW_AT, String(now + LIFETIME_MS))
  return code
}

/** The code of the log service for metrics and events; nothing when none can be made. */
export async function getTOTP(): Promise<string | undefined> {
  try {
    const code = storage.getItem(CODE)
    const renewAt = storage.getItem(RENEW_AT)
    const timeLeft = Number(renewAt) - Date.now()
    // After the clock was set back, more than a whole lifetime seems to be left.
    if (!code || (renewAt && (timeLeft < 0 || timeLeft > LIFETIME_MS))) return generateTOTP()
    return code
  } catch {
    return undefined
  }
}

/** After a refusal: the next code is made afresh. */
export function forgetTOTP(): void {
  storage.deleteKeys([RENEW_AT, CODE])
}
