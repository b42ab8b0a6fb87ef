import { memory } from '../memory'
import { type Customer, type Device, randomToken, type World } from '../world'

const LIFETIME = 90 * 24 * 3600

export type Session = {
  customer: Customer
  deviceId: string
  deviceName: string
  accessToken: string
  /** Empty until the phone is bound: a sign-in under way cannot be prolonged. */
  refreshToken: string
  expiresAt: number
  /** The customer proved to own the number, or gave the password. */
  isConfirmed: boolean
}

const sessionsOf = memory((_: World) => ({
  byAccess: new Map<string, Session>(),
  byRefresh: new Map<string, Session>(),
}))

export function openSession(
  world: World,
  facts: Pick<Session, 'customer' | 'deviceId' | 'deviceName' | 'isConfirmed'>,
): Session {
  const session: Session = {
    ...facts,
    accessToken: randomToken(),
    refreshToken: facts.isConfirmed ? randomToken() : '',
    expiresAt: world.now() + LIFETIME * 1000,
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

/** The session of an access token, unless it has expired. */
export function findSession(world: World, accessToken: string): Session | undefined {
  const session = sessionsOf(world).byAccess.get(accessToken)
  return session && session.expiresAt > world.now() ? session : undefined
}

/** A refresh token works once; the pair that it replaces ends with it. */
export function renewSession(world: World, refreshToken: string): Session | undefined {
  const old = sessionsOf(world).byRefresh.get(refreshToken)
  if (!old) return undefined
  closeSession(world, old)
  return openSession(world, old)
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
  expires_in: LIFETIME,
  credential_stage: stage,
  DeviceToken: deviceToken,
})
