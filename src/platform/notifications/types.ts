export type LocalNotification = {
  /** A notification with the id of one still shown replaces it. */
  id: string
  title: string
  message: string
  data?: Record<string, unknown>
  /** The address of a picture. Android shows only the pictures of pushes. */
  image?: string
  /** Android shows the notification as its channel says. */
  channelId?: string
  color?: string
  badge?: number
  sound?: boolean
  vibration?: readonly number[]
  /** Buttons, by their texts, with whether they bring the app to the front. */
  actions?: Readonly<Record<string, boolean>>
}

export type ReceivedNotification = {
  id: string
  title: string
  message: string
  data: Record<string, unknown>
  /** The text of its button that the customer has tapped. */
  action?: string
}

export type NotificationListener = {
  /** A push that has arrived while the app is in use. Gives whether it is shown. */
  onArrival(notification: ReceivedNotification): boolean | Promise<boolean>
  /** A tap on a notification, be it a push or the app's own. */
  onTap(notification: ReceivedNotification): void
}

export type Channel = { id: string; name: string; description: string; vibration: boolean }

/**
 * What phones show of pushes and of the app's own notifications. In the browser they slide into the page, or go through
 * the system while nobody looks at it.
 */
export type Notifications = {
  /** Also gives the tap that started the app. One listener at a time; without one, all pushes are shown. */
  subscribe(listener: NotificationListener): () => void
  createChannel(channel: Channel): Promise<void>
  post(notification: LocalNotification): Promise<void>
  schedule(notification: LocalNotification, inMilliseconds: number): Promise<void>
  /** Takes it back, whether it waits or is shown. */
  cancel(id: string): Promise<void>
  cancelAll(): Promise<void>
  getScheduled(): Promise<LocalNotification[]>
  /** What the customer has neither tapped nor swiped away, pushes too. */
  getDelivered(): Promise<LocalNotification[]>
}
