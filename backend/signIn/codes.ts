import { randomInt } from 'node:crypto'
import { Refusal } from '../feature'
import { memory } from '../memory'
import { randomToken, type World } from '../world'

/** What a one-time code proves: a sign-in, a forgotten password, or the move to another phone. */
export type Purpose = 'sign-in' | 'password' | 'device'
export type Channel = 'SMS' | 'VOICE' | 'SMART_OTP' | 'CALLER_OTP'

type Code = {
  channel: Channel
  digits: string
  /** Ties the code to the request that asked for it. */
  token: string
  /** The phone that has asked for it. */
  deviceId: string
  expiresAt: number
  isUsed: boolean
  wrongTries: number
  /** The customer has called the call centre, which counts as the code. */
  hasCalled: boolean
}

/** In seconds. */
const VALIDITY = 120
const WRONG_TRIES = 5
const HOUR = 3_600_000
const LIMITS = [
  {
    count: 6,
    within: 24 * HOUR,
    message:
      'Bạn đã nhận tối đa 6 mã xác thực trong ngày. Vui lòng gọi tổng đài để xác thực. Cước phí cuộc gọi 1.000đ/phút.',
  },
  {
    count: 3,
    within: HOUR / 2,
    message:
      'Bạn đã thao tác lấy OTP 3 lần. Vui lòng gọi tổng đài để xác thực. Cước phí cuộc gọi 1.000đ/phút.',
  },
]

const codesOf = memory((_: World) => ({
  current: new Map<string, Code>(),
  sent: new Map<string, number[]>(),
}))
const keyOf = (phone: string, purpose: Purpose) => `${purpose} ${phone}`

/** Notes that codes were sent. Scenarios use it to reach a limit at once. */
export function countSentCodes(world: World, phone: string, count: number): void {
  const { sent } = codesOf(world)
  sent.set(phone, [...(sent.get(phone) ?? []), ...Array<number>(count).fill(world.now())])
}

export function requestCode(
  world: World,
  phone: string,
  purpose: Purpose,
  channel: Channel = 'SMS',
  deviceId = '',
) {
  const { current, sent } = codesOf(world)
  const key = keyOf(phone, purpose)
  const refuse = (message: string, remaining: number) => ({
    isError: true,
    message,
    expireTime: 0,
    remaining,
    pbxPhoneNumber: '',
  })
  const times = sent.get(phone) ?? []
  const countWithin = (period: number) => times.filter((time) => time > world.now() - period).length

  // Codes are limited, because each brings new tries: with any number of codes somebody could guess one.
  if (channel !== 'CALLER_OTP') {
    const previous = current.get(key)
    if (
      channel === 'SMS' &&
      previous?.channel === 'SMS' &&
      !previous.isUsed &&
      previous.expiresAt > world.now()
    )
      return {
        ...refuse(
          'Mã xác thực đã gửi vẫn còn thời hạn. Vui lòng kiểm tra tin nhắn.',
          3 - countWithin(HOUR / 2),
        ),
        // The first answer may have got lost on its way to this phone.
        token: deviceId && previous.deviceId === deviceId ? previous.token : undefined,
      }
    const limit = LIMITS.find(({ count, within }) => countWithin(within) >= count)
    if (limit) return refuse(limit.message, 0)
    countSentCodes(world, phone, 1)
  }

  const code: Code = {
    channel,
    digits: String(randomInt(1_000_000)).padStart(6, '0'),
    token: randomToken(),
    deviceId,
    expiresAt: world.now() + VALIDITY * 1000,
    isUsed: false,
    wrongTries: 0,
    hasCalled: false,
  }
  current.set(key, code)
  if (channel === 'CALLER_OTP') {
    world.say(`${phone} is to call ${world.settings.CALL_CENTER}; press "Call" on the page /dev`)
  } else {
    world.say(`Code for ${phone}: ${code.digits} (${purpose}, ${channel})`)
    world.events.emit('event', { kind: 'code', phone, digits: code.digits, purpose, channel })
  }
  const remaining = channel === 'CALLER_OTP' ? 3 : Math.max(0, 2 - countWithin(HOUR / 2))
  return {
    isError: false,
    message: '',
    expireTime: VALIDITY,
    remaining,
    remainingVoice: remaining,
    remainingSmartOTP: remaining,
    pbxPhoneNumber: channel === 'CALLER_OTP' ? world.settings.CALL_CENTER : '',
    token: code.token,
  }
}

/** Ends the time of all codes that were sent to a number. */
export function expireCodes(world: World, phone: string): void {
  for (const [key, code] of codesOf(world).current)
    if (key.endsWith(` ${phone}`)) code.expiresAt = world.now()
}

/** The customer rings the call centre: requests that wait for this call are confirmed by any code. */
export function receiveCall(world: World, phone: string): boolean {
  const waiting = (['sign-in', 'password', 'device'] as const)
    .map((purpose) => codesOf(world).current.get(keyOf(phone, purpose)))
    .filter((code) => code?.channel === 'CALLER_OTP' && !code.isUsed && code.expiresAt > world.now())
  for (const code of waiting) if (code) code.hasCalled = true
  return waiting.length > 0
}

const refusal = (reason: string) => new Refusal(`oauth.otp.verify.error.${reason}`)

/** Uses up the code, or refuses it with the reason that the app knows by its key. */
export function spendCode(
  world: World,
  phone: string,
  purpose: Purpose,
  digits: string,
  token?: string,
): void {
  const code = codesOf(world).current.get(keyOf(phone, purpose))
  if (!code || (token !== undefined && token !== code.token)) throw refusal('otp_not_found')
  if (code.isUsed) throw refusal('otp_verified')
  if (code.expiresAt <= world.now()) throw refusal('otp_expired')
  if (code.channel === 'CALLER_OTP' && !code.hasCalled) throw refusal('otp_not_found')
  if (code.wrongTries >= WRONG_TRIES) throw refusal('otp_invalidated')
  if (code.channel !== 'CALLER_OTP' && digits !== code.digits) {
    code.wrongTries += 1
    throw refusal('otp_wrong_key')
  }
  code.isUsed = true
  codesOf(world).sent.delete(phone) // the limits are for codes that lead nowhere
}
