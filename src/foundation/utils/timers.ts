/** Countdowns, and what is kept of the till code between screens. */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { isProvided, service } from '@/foundation/services'
import { getItem, setItem } from '@/foundation/storage/items'
import { backgroundTimer } from '@/platform/backgroundTimer'

export { sleep } from '@/krv-sdk/metric/timing'

/** Gives a function that tells the milliseconds left, by the clock: timers stand still while the app is paused. */
function startClock(seconds: number): () => number {
  const end = Date.now() + seconds * 1000
  return () => end - Date.now()
}

/** Goes on in the background and stops by itself. Stop it earlier with `backgroundTimer.clearInterval`. */
export function countDownTimer(
  seconds: number,
  interval: number,
  onTick: (seconds: number) => void,
  onExpiry: () => void,
): number {
  const remaining = startClock(seconds)
  const timer = backgroundTimer.setInterval(() => {
    const left = remaining()
    if (left > 0) return onTick(Math.floor(left / 1000))
    backgroundTimer.clearInterval(timer)
    onExpiry()
  }, interval)
  return timer
}

/**
 * The countdown of the till code. It runs on after its end, calling `onExpiry` each time, until the caller
 * stops it with `clearInterval`; only signing out stops it from here.
 */
export function countDownTimerIdentifier(
  seconds: number,
  interval: number,
  onTick: (seconds: number) => void,
  onExpiry: () => void,
): number {
  const remaining = startClock(seconds)
  const timer = Number(
    setInterval(() => {
      const isSignedIn = isProvided('store') && service('store').getState().authenReducer?.isSignIn === true
      const left = remaining()
      if (isSignedIn && left > 0) return onTick(Math.floor(left / 1000))
      if (!isSignedIn) clearInterval(timer)
      onExpiry()
    }, interval),
  )
  return timer
}

const {
  TIME_GET_OTP_IDENTIFIER,
  CODE_GET_OTP_IDENTIFIER,
  DATA_GET_OTP_IDENTIFIER,
  INTERVALID_GET_OTP_IDENTIFIER,
} = CONST_STORAGE

export async function saveExpiredTime(seconds = 60): Promise<void> {
  setItem(TIME_GET_OTP_IDENTIFIER, String(Date.now() + seconds * 1000))
}

/** Seconds until the till code expires, negative afterwards; 0 without a code. */
export async function getExpiredTime(): Promise<number> {
  const expiry = Number(getItem(TIME_GET_OTP_IDENTIFIER))
  return expiry ? Math.round((expiry - Date.now()) / 1000) : 0
}

export async function saveCodeIdentifer(code = ''): Promise<void> {
  setItem(CODE_GET_OTP_IDENTIFIER, code)
}

export const getCodeIdentifer = async () => getItem(CODE_GET_OTP_IDENTIFIER)

/** The text of the QR code. */
export async function saveDataIdentifer(payload = ''): Promise<void> {
  setItem(DATA_GET_OTP_IDENTIFIER, payload)
}

export const getDataIdentifer = async () => getItem(DATA_GET_OTP_IDENTIFIER)

let handle: string

/** Tells the other screens and the sign-out which countdown to stop; "-1" when none runs. */
export async function setIntervalIdExpiredTime(newHandle: string): Promise<void> {
  handle = newHandle
  setItem(INTERVALID_GET_OTP_IDENTIFIER, newHandle)
}

// The handle that an earlier run or another browser tab stored could be that of any timer here: it is
// forgotten at the start, and never read back.
void setIntervalIdExpiredTime('-1')

export const getIntervalIdExpiredTime = async () => handle
