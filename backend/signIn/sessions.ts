import { memory } from '../memory'
import { type Customer, type Device, randomToken, type World } from '../world'

export type Session = {
  customer: Customer
  deviceId: string
  deviceName: string
  accessToken: string
  /** Empty until the phone is bound: a sign-in under way cannot be prolonged. */
  refreshToken: string
  /** Seconds that the access token is good for. */
  lifetime: number
  expiresAt: number
  /** The customer proved to own the number, or gave the password. */
  isConfirmed: boolean
  /** The tokens that these ones replace. They work until one of these is used, which proves that they arrived. */
  previous?: Session
  next?: Session
}

/**
 * In seconds. On a bad day tokens are so short-lived that they expire during a visit, but a sign-in that isn't finished
 * yet has its full time.
 */
const lifetimeOf = (world: World, { customer, isConfirmed }: Pick<Session, 'customer' | 'isConfirmed'>) =>
  world.weather === 'bad-day' && isConfirmed ? 20 : customer.tokenLifetime

const sessionsOf = memory((_: World) => ({
  byAccess: new Map<string, Session>(),
  byRefresh: new Map<string, Session>(),
}))

export function openSession(
  world: World,
  facts: Pick<Session, 'customer' | 'deviceId' | 'deviceName' | 'isConfirmed'>,
): Session {
  const lifetime = lifetimeOf(world, facts)
  const session: Session = {
    ...facts,
    lifetime,
    accessToken: randomToken(),
    refreshToken: facts.isConfirmed ? randomToken() : '',
    expiresAt: world.now() + lifetime * 1000,
  }
  const { byAccess, byRefresh } = sessionsOf(world)
  byAccess.set(session.accessToken, session)
  if (session.refreshToken) byRefresh.set(session.refreshToken, session)
  return session
}

export function closeSession(world: World, session: Session): void {
  const { byAccess, byRefresh } = sessionsOf(world)
  byAccess.delete(session.accessToken)
  byRefresh.delete(session.refreshToken)
}

function noteUse(world: World, session: Session): void {
  if (session.previous) closeSession(world, session.previous)
  session.previous = undefined
}

/** The session of an access token, unless it has expired. */
export function findSession(world: World, accessToken: string): Session | undefined {
  const session = sessionsOf(world).byAccess.get(accessToken)
  if (!session || session.expiresAt <= world.now()) return undefined
  noteUse(world, session)
  return session
}

export const findByRefreshToken = (world: World, refreshToken: string): Session | undefined =>
  sessionsOf(world).byRefresh.get(refreshToken)

/** Gives new tokens. A phone that lost the answer asks again with the same old token, and gets the same new ones. */
export function renewSession(world: World, session: Session): Session {
  noteUse(world, session)
  const { customer, deviceId, deviceName, isConfirmed } = session
  session.next ??= openSession(world, { customer, deviceId, deviceName, isConfirmed })
  session.next.previous = session
  session.next.expiresAt = world.now() + session.next.lifetime * 1000
  return session.next
}

export const sessionsOfCustomer = (world: World, customer: Customer): Session[] =>
  [...sessionsOf(world).byAccess.values()].filter((session) => session.customer === customer)

/** Binds the account to a phone; the phone that held it before is told at its next call. */
export function bindDevice(customer: Customer, { id, name }: Pick<Device, 'id' | 'name'>): Device {
  const isSamePhone = customer.device?.id === id
  const token = isSamePhone && customer.device ? customer.device.token : randomToken()
  customer.device = { id, name, token, isHeld: true }
  return customer.device
}

/** Where the account stands once its owner is known. */
export const stageOf = (customer: Customer): 'PASSWORD_UPDATED' | 'PASSWORD_FORGOT' | 'OTP_UPDATED' => {
  if (customer.password !== null) return 'PASSWORD_UPDATED'
  return customer.isPasswordForgotten ? 'PASSWORD_FORGOT' : 'OTP_UPDATED'
}

export const tokenAnswer = (session: Session, stage: string, deviceToken = '{noop}') => ({
  access_token: session.accessToken,
  token_type: 'bearer',
  refresh_token: session.refreshToken,
  expires_in: session.lifetime,
  credential_stage: stage,
  DeviceToken: deviceToken,
})
