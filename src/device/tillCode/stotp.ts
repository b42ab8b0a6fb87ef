/**
 * The code that the customer shows at the till. It is always there, also without a connection: this phone computes
 * one from its device token, and the back-end's own replaces it as soon as it arrives.
 */
import { API_CONST } from '@/foundation/constants/api'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteKeys, getItem, setItem } from '@/foundation/storage/items'
import { getAccessApp, getCustomer } from '@/foundation/storage/records'
import { throttle } from '@/foundation/utils/throttle'
import { totp } from '@/krv-sdk/metric/totp'
import { mutations } from '@/network/graphql'
import { graphqlBase } from '@/network/graphqlBase'
import { currentSession } from '@/network/session'

/** In milliseconds, like all times in this file. `identifier.ts` counts in seconds. */
export const LIFETIME = 60_000
/** A code that lives shorter than this is not shown: it would expire before the cashier has scanned it. */
export const SHORTEST = 1000
const TIME_OUT = 15_000
const WAIT_BETWEEN_REQUESTS = 1000

const { TOKEN_TOTP, DELTA_TIME } = CONST_STORAGE

type TillRecord = {
  data: string
  /** Empty for a code that this phone made. */
  qrcode: string
  expireTime: number
}

/** Empty texts when there is no usable code. */
export type STOTPResult = {
  tokenTOTP: string
  barcodeTOTP: string
  qrcodeTOTP: string
  expireTOTP: number | ''
}

/** What the back-end answers to `createIdentity`. */
export type ServerIdentity = { identifier?: string; datas?: string; expired?: number }

const NOTHING: STOTPResult = { tokenTOTP: '', barcodeTOTP: '', qrcodeTOTP: '', expireTOTP: '' }

/** The till takes a code for its period and the one after. */
export const deviceCode = (deviceToken: string, time: number): string =>
  totp({ key: deviceToken, time, period: LIFETIME / 1000, digits: 4 })

export const createIdentity = () =>
  graphqlBase<{ createIdentity?: ServerIdentity | null }>(
    'mutation',
    mutations.createIdentifierCode,
    {},
    { uri: API_CONST.API_REQUEST_GRAPHQL_CDP, timeout: TIME_OUT },
  )

function readRecord(text: string): TillRecord | undefined {
  try {
    const record: TillRecord | null = JSON.parse(text)
    const expireTime = Number(record?.expireTime ?? Number.NaN)
    return record && Number.isFinite(expireTime) ? { ...record, expireTime } : undefined
  } catch {
    return undefined
  }
}

const isText = (value: unknown) => typeof value === 'string' && value !== ''

/** A code that expires at once is refused: it would only replace a good one. */
const isUsable = (identity?: ServerIdentity | null): identity is Required<ServerIdentity> =>
  isText(identity?.identifier) &&
  isText(identity?.datas) &&
  Number.isFinite(identity?.expired) &&
  Number(identity?.expired) > SHORTEST

const listeners = new Set<() => void>()

/**
 * Calls `listener` when the stored code was replaced by a better one: the back-end's, or one made for the right time.
 * The till refuses codes that a phone has made by a wrong clock.
 */
export function onBetterCode(listener: () => void): () => void {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

function replaceCode(record: TillRecord): void {
  setItem(TOKEN_TOTP, JSON.stringify(record))
  for (const listener of listeners) listener()
}

const customer = () => `${currentSession()} ${getAccessApp().deviceToken}`

/** The customer whose request is under way. The next customer's request doesn't wait for it. */
let asker: string | undefined

async function askForIdentity(): Promise<void> {
  const own = customer()
  if (asker === own) return
  asker = own
  try {
    const identity = (await createIdentity()).createIdentity
    // The next customer may have signed in meanwhile, and must not show this code.
    if (!isUsable(identity) || own !== customer()) return
    const { identifier: data, datas: qrcode, expired } = identity
    // Screens don't show a code that lives longer than this: they take it for one from a wrong clock.
    replaceCode({ data, qrcode, expireTime: Date.now() + Math.min(expired, LIFETIME) })
  } catch {
    // The phone's own code serves until it expires.
  } finally {
    if (asker === own) asker = undefined
  }
}

const requestIdentity = throttle(askForIdentity, WAIT_BETWEEN_REQUESTS)

function ownRecord(deviceToken: string): TillRecord {
  const now = Date.now()
  const offset = Number(getItem(DELTA_TIME)) || 0
  return { data: deviceCode(deviceToken, now + offset), qrcode: '', expireTime: now + LIFETIME }
}

function generateSTOTP(deviceToken: string): TillRecord | undefined {
  if (!deviceToken) return undefined
  requestIdentity()
  const record = ownRecord(deviceToken)
  setItem(TOKEN_TOTP, JSON.stringify(record))
  return record
}

/**
 * Stores how far this phone's clock is behind the till's, in milliseconds. A stored code that this phone has made for
 * the wrong time is made again.
 */
export function keepClockDifference(difference: number): void {
  setItem(DELTA_TIME, String(difference))
  const { deviceToken } = getAccessApp()
  const stored = readRecord(getItem(TOKEN_TOTP) ?? '')
  if (!deviceToken || !stored || stored.qrcode) return
  const madeAt = stored.expireTime - LIFETIME
  if (stored.data !== deviceCode(deviceToken, madeAt + difference)) replaceCode(ownRecord(deviceToken))
}

/** `cachedOnly` gives what is stored, also when it has expired, and changes nothing. */
function currentRecord(cachedOnly: boolean, deviceToken: string): TillRecord | undefined {
  const text = getItem(TOKEN_TOTP)
  const stored = text ? readRecord(text) : undefined
  if (cachedOnly || (stored && stored.expireTime >= Date.now())) return stored
  deleteKeys([TOKEN_TOTP])
  // An unreadable record means no code for this call. It is deleted, so the next call makes a new one.
  return text && !stored ? undefined : generateSTOTP(deviceToken)
}

/** Gives nothing while no customer is known. */
export function getSTOTP(cachedOnly = false, deviceToken = ''): STOTPResult | undefined {
  const { phoneNumber } = getCustomer()
  if (!phoneNumber) return undefined
  try {
    const record = currentRecord(cachedOnly, deviceToken)
    if (!record) return NOTHING
    const { data, qrcode, expireTime } = record
    return {
      tokenTOTP: data,
      barcodeTOTP: `STOTP:${phoneNumber}:${data}`,
      qrcodeTOTP: qrcode,
      expireTOTP: expireTime,
    }
  } catch {
    return NOTHING
  }
}
