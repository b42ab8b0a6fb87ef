import type { Session } from './signIn/sessions'
import type { Customer, World } from './world'

/** A call that needs no sign-in. */
export type GuestCall = {
  world: World
  /** Unique id of the calling phone. */
  deviceId: string
}

export type CustomerCall = GuestCall & { customer: Customer; session: Session }

/** Each resolver declares the arguments it reads; they arrive as the app sends them. */
type Resolvers<Call> = Record<string, (args: never, call: Call) => unknown>

/**
 * What one feature of the back-end answers, by root field. A field that only shows something needs no
 * resolver: its seed record is enough. A field that nobody answers is null.
 */
export type Feature = {
  guests?: Resolvers<GuestCall>
  customers?: Resolvers<CustomerCall>
  /** Fixed answers; made once for each customer, dates counted from `customer.since`. */
  seed?: (customer: Customer) => Record<string, unknown>
}

/** A refusal in the words of the service; reaches the app as a GraphQL error, or with the status that is given. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status?: number,
  ) {
    super(message)
  }
}
