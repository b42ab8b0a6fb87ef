import type { Feature } from '../feature'
import { memory } from '../memory'
import { randomToken, type World } from '../world'

/** How the back-end reaches a phone. */
export type Subscription = {
  phone: string
  /** The app of the phone's system, as the service names it. */
  subscriberDevices: string
  /** "SUB_FB" also gets pushes; other phones hear of notifications over the socket alone. */
  subscriberType: string
  /** The token by which the push service knows the phone. */
  notificationToken: string
  /** The token with which the phone opens the socket. */
  subToken: string
}

/** By the session id that the phone sends along. */
export const subscriptionsOf = memory((_: World) => new Map<string, Subscription>())

type Input = Partial<Omit<Subscription, 'phone' | 'subToken'>> & { notificationSession: string }

export const subscriptions: Feature = {
  guests: {
    // Sent when the tokens are gone already; the session id names the phone.
    unSubscribeNotifyToken: ({ inputSubscriber }: { inputSubscriber: Input }, { world }) => {
      subscriptionsOf(world).delete(inputSubscriber.notificationSession)
      return { error: false, toastMessage: '' }
    },
  },
  customers: {
    subscribeNotifyToken: ({ inputSubscriber }: { inputSubscriber: Input }, { world, customer }) => {
      const { notificationSession, subscriberDevices = '', subscriberType = '' } = inputSubscriber
      const subToken = randomToken()
      subscriptionsOf(world).set(notificationSession, {
        phone: customer.phone,
        subscriberDevices,
        subscriberType,
        notificationToken: inputSubscriber.notificationToken ?? '',
        subToken,
      })
      return { error: false, toastMessage: '', subToken }
    },
  },
}
