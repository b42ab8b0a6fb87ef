import type { ReceivedNotification } from '@/platform/notifications/types'

type Handed = Pick<ReceivedNotification, 'data'> & {
  /** Whether the app was in sight when it came. */
  foreground: boolean
  /** Whether the customer has tapped it. */
  userInteraction: boolean
}
type Follow = (notification: Handed) => unknown

let follow: Follow | undefined
let followToken: ((device: { token: string }) => unknown) | undefined

/** Passes the phone's notifications and push token on to one listener each. A feature module can attach its own. */
export const NotificationHandler = {
  onNotification: (notification: Handed): unknown => follow?.(notification),
  onRegister: (device: { token: string }): unknown => followToken?.(device),
  /** Has nothing left to do: the phone itself brings the app to the front when "Yes" is pressed. */
  onAction: (): void => {},
  onRegistrationError: (): void => {},
  attachRegister(next?: typeof followToken): void {
    followToken = next
  },
  async attachNotification(next?: Follow | Promise<Follow>): Promise<void> {
    follow = await next
  },
}
