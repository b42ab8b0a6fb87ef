export type LocalNotification = {
  /** A notification with the id of one still shown replaces it. */
  id: string
  title: string
  message: string
  data?: Record<string, unknown>
  /** Android shows the notification as its channel says. */
  channelId?: string
  color?: string
  badge?: number
  sound?: boolean
  vibration?: readonly number[]
  /** Buttons, by their texts. */
  actions?: readonly string[]
}

export type ReceivedNotification = {
  id: string
  title: string
  message: string
  data: Record<string, unknown>
  /** The app was in use when it arrived. */
  foreground: boolean
  /** The customer tapped it, or one of its buttons. */
  userInteraction: boolean
  action?: string
}

export type Channel = { id: string; name: string; description: string; vibration: boolean }

/** Notifications that the app itself shows; in the browser they slide into the page. */
export type Notifications = {
  /** Those that arrive, those that are tapped, and the one whose tap started the app. */
  subscribe(listener: (notification: ReceivedNotification) => void): () => void
  createChannel(channel: Channel): Promise<void>
  post(notification: LocalNotification): Promise<void>
  schedule(notification: LocalNotification, inMilliseconds: number): Promise<void>
  /** Takes it back, whether it waits or is shown. */
  cancel(id: string): Promise<void>
  cancelAll(): Promise<void>
  getScheduled(): Promise<LocalNotification[]>
  getDelivered(): Promise<LocalNotification[]>
}
