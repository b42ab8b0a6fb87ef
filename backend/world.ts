import { randomBytes } from 'node:crypto'
import { EventEmitter } from 'node:events'
import { seedCustomers } from './seed/customers'
import type { Settings } from './settings'

export type Address = {
  SHIPADDRESSID: string
  SHIPADDRESS: string
  SHIPCOUNTRYID: number
  SHIPPROVINCEID: number
  SHIPDISTRICTID: number
  SHIPWARDID: number
  ISDEFAULT: 0 | 1
}

/** The phone that an account is bound to. */
export type Device = {
  id: string
  name: string
  /** Proves the binding; the app sends it with every call. */
  token: string
  /** False after a sign-out: the phone keeps its token, but another phone may take the account over. */
  isHeld: boolean
}

export type Customer = {
  id: string
  phone: string
  fullName: string
  /** 0 female, 1 male, -1 not given. */
  gender: number
  birthday: string | null
  email: string | null
  avatar: string | null
  faceId: string | null
  province: number
  addresses: Address[]
  password: string | null
  /** The password was reset by a one-time code and not set anew yet. */
  isPasswordForgotten: boolean
  device: Device | null
  isDeleted: boolean
  /** Seconds that new access tokens are good for. */
  tokenLifetime: number
  /** What the account begins with. */
  openingPoints: number
  /** Clock time at which its demo data was made; dates of the seeds count from here. */
  since: number
}

/** What the server tells whoever listens at /dev/events. */
export type WorldEvent =
  | { kind: 'code'; phone: string; digits: string; purpose: string; channel: string }
  | {
      kind: 'push'
      phone: string
      /** All that a push carries are texts. */
      message: { title: string; body: string; data: Record<string, string> }
      /** The same data as the notification itself has it. */
      extra: object
    }
  | { kind: 'points'; phone: string; points: number }
  /** The call centre's call begins to ring, or rings no more. */
  | { kind: 'call'; phone: string; data: Record<string, string> }

/** How the network and the services behave just now. */
export type Weather = 'fine' | 'slow' | 'silent' | 'broken' | 'failing' | 'missing' | 'refusing' | 'bad-day'

export type World = {
  settings: Settings
  now(): number
  /** One line on the server's console. */
  say(line: string): void
  customers: Map<string, Customer>
  events: EventEmitter<{ event: [WorldEvent] }>
  weather: Weather
  /** Decides what goes wrong on a bad day. */
  seed: string
}

export const randomToken = (): string => randomBytes(24).toString('base64url')

type NewCustomer = Pick<Customer, 'phone'> & Partial<Customer>

export function addCustomer(world: World, facts: NewCustomer): Customer {
  const customer: Customer = {
    id: String(100_001 + world.customers.size),
    fullName: '',
    gender: -1,
    birthday: null,
    email: null,
    avatar: null,
    faceId: null,
    province: -1,
    addresses: [],
    password: null,
    isPasswordForgotten: false,
    device: null,
    isDeleted: false,
    tokenLifetime: 90 * 24 * 3600,
    openingPoints: 0,
    since: world.now(),
    ...facts,
  }
  world.customers.set(customer.phone, customer)
  return customer
}

export type WorldOptions = {
  settings: Settings
  now?: () => number
  say?: (line: string) => void
}

export function createWorld({ settings, now = Date.now, say = () => {} }: WorldOptions): World {
  const events: World['events'] = new EventEmitter()
  events.setMaxListeners(0)
  const world: World = { settings, now, say, customers: new Map(), events, weather: 'fine', seed: '' }
  for (const facts of seedCustomers) addCustomer(world, structuredClone(facts))
  return world
}
