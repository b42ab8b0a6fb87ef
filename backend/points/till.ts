import { createDecipheriv, pbkdf2Sync, randomInt } from 'node:crypto'
import { type Brand, MOBILE } from '../brands'
import { memory } from '../memory'
import { addPurchase } from '../orders/book'
import { isTotpCurrent } from '../otp'
import { type Customer, randomToken, type World } from '../world'
import { earnByPurchase } from './account'

/** How long an identifier is good for. */
const VALIDITY = 60_000
const DEVICE_CODE = { digits: 4, period: 60 }

type Identity = { phone: string; identifier: string; qrCode: string; expiresAt: number }

const identitiesOf = memory((_: World): Identity[] => [])

/** The identifier that the customer shows at the till: a short number and the text of a QR code. */
export function issueIdentity(world: World, { phone }: Customer) {
  const identity: Identity = {
    phone,
    identifier: String(randomInt(10_000)).padStart(4, '0'),
    qrCode: Buffer.from(`IDENTITY,${phone},${randomToken()}`).toString('base64'),
    expiresAt: world.now() + VALIDITY,
  }
  const identities = identitiesOf(world)
  identities.splice(0, identities.length, ...identities.filter(isCurrent(world)), identity)
  return { identifier: identity.identifier, datas: identity.qrCode, expired: VALIDITY }
}

const isCurrent =
  (world: World) =>
  ({ expiresAt }: Identity) =>
    expiresAt > world.now()

/** A QR code that the app made without a connection: only the phone's own token opens it. */
function isOwnQrCode(world: World, { device }: Customer, phone: string, cipher: string): boolean {
  if (!device) return false
  const { VALUE_SALT, INIT_VECTOR } = world.settings
  try {
    const key = pbkdf2Sync(device.token, VALUE_SALT, 65_536, 32, 'sha1')
    const decipher = createDecipheriv('aes-256-cbc', key, Buffer.from(INIT_VECTOR, 'hex'))
    const text = decipher.update(cipher, 'base64', 'utf8') + decipher.final('utf8')
    const [, expiry, owner] = /^IDENTITY_EXPIRED:(\d+):(\d+)$/.exec(text) ?? []
    return owner === phone && Number(expiry) > world.now()
  } catch {
    return false // not ours, or made with another phone's token
  }
}

/** Whose identifier the cashier scanned (barcode or QR code) or typed (phone number and code). */
export function readIdentifier(world: World, scanned: string): Customer | undefined {
  const text = scanned.trim()
  const current = identitiesOf(world).filter(isCurrent(world))
  const byQrCode = current.find(({ qrCode }) => qrCode === text)
  if (byQrCode) return world.customers.get(byQrCode.phone)

  const [, phone, code] = /^(?:STOTP:)?(0\d{9})[:\s]+(\d+)$/.exec(text) ?? []
  if (phone) {
    const customer = world.customers.get(phone)
    const isIssued = current.some((identity) => identity.phone === phone && identity.identifier === code)
    const isOwn =
      customer?.device?.isHeld && isTotpCurrent(code, customer.device.token, world.now(), DEVICE_CODE)
    return isIssued || isOwn ? customer : undefined
  }

  const [kind, owner, cipher] = Buffer.from(text, 'base64').toString('utf8').split(',')
  const customer = kind === 'SELF' ? world.customers.get(owner) : undefined
  return customer && isOwnQrCode(world, customer, owner, cipher) ? customer : undefined
}

/** Sells something to the customer whose identifier was shown; one point for each hundred dong. */
export function sellAtTill(world: World, scanned: string, amount: number, brand: Brand = MOBILE) {
  const customer = readIdentifier(world, scanned)
  if (!customer) return undefined
  const points = Math.floor(amount / 100)
  const order = `SO${randomInt(10_000_000, 100_000_000)}`
  addPurchase(world, customer, order, brand, amount)
  earnByPurchase(world, customer, points, brand, order)
  return { customer, points }
}
