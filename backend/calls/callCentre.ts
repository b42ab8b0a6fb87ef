/** Who can be called just now, and who waits for an answer. */
import { memory } from '../memory'
import { type Customer, randomToken, type World } from '../world'
import { type Call, createCall, type Description, type End } from './exchange'

/** The customer's account at the exchange. */
export const subscriberOf = memory((customer: Customer) => ({
  name: `kh${customer.id}`,
  password: randomToken(),
  isClosed: false,
}))

/** Pages that play the call centre. The last one that was opened is called. */
export const agentsOf = memory((_: World) => new Set<End>())

/** A call that rings at the customer's phones, and how long it still does. */
const ringing = memory((_: Customer): { call?: Call; limit?: NodeJS.Timeout } => ({}))

export const findSubscriber = (world: World, name?: string, password?: string): Customer | undefined =>
  [...world.customers.values()].find((customer) => {
    const subscriber = subscriberOf(customer)
    return subscriber.name === name && subscriber.password === password && !subscriber.isClosed
  })

type Request = { customer: Customer; agent: End; offer: Description; seconds: number }

/** Rings at the customer's phones. The one that answers takes the call up at the exchange. */
export function callCustomer(world: World, { customer, agent, offer, seconds }: Request): Call {
  const line = ringing(customer)
  // The same text in all messages about this call, so that phones know which call is meant.
  const custom_notification = JSON.stringify({ timeSend: world.now() })
  const announce = (facts: Record<string, string>) => {
    const data = { TYPE_CALL: 'AUDIO_CALL', ttl_popup: String(seconds), custom_notification, ...facts }
    world.events.emit('event', { kind: 'call', phone: customer.phone, data })
  }
  line.call?.hangUp('Another call came.')
  const call = createCall(agent, offer, () => {
    if (line.call !== call) return
    clearTimeout(line.limit)
    line.call = undefined
    announce({ ACTION: 'TURN_OFF_POPUP' })
  })
  line.call = call
  line.limit = setTimeout(() => call.hangUp('Nobody answers.'), seconds * 1000)
  announce({
    TYPE_NOTIFY: 'INCOMING_CALL',
    CALLER_FULLNAME: 'Tổng đài Zelvano',
    USERNAME_DES: subscriberOf(customer).name,
  })
  return call
}

export function takeUp(customer: Customer, end: End): void {
  const line = ringing(customer)
  const { call } = line
  clearTimeout(line.limit)
  line.call = undefined
  call?.reach(end)
}

export const decline = (customer: Customer): void => ringing(customer).call?.hangUp('The customer declines.')
