/** Notifications that the app itself shows. */
import { notifications } from '@/platform/notifications'
import type { LocalNotification } from '@/platform/notifications/types'
import { permissions } from '@/platform/permissions'
import { push } from '@/platform/push'

export type LocalNotificationRequest = {
  title: string
  message: string
  /** What a tap on it needs to know. `image` is the address of a picture. */
  data?: Record<string, unknown>
  badge?: number
  /** A notification with the tag of one still shown replaces it. */
  tag?: string
}

/** The back-end's pushes name this channel too. */
const CHANNEL = 'vudiver-channel-id'
const VIBRATION = [0, 300]

let lastId = 0
let lastChannelCounter = 0

/** The prefix keeps these ids apart from tags, which are numbers too: the ids of the back-end's notifications. */
const ownId = (number: number) => `local-${number}`

const createDefaultChannels = () =>
  Promise.all([
    notifications.createChannel({
      id: CHANNEL,
      name: 'vudiver channel',
      description: 'A Vudiver channel',
      vibration: true,
    }),
    notifications.createChannel({
      id: 'sound-channel-id',
      name: 'Sound channel',
      description: 'A sound channel',
      vibration: true,
    }),
  ])

let channels: Promise<unknown> | undefined

export const NotifierService = {
  /** Has to run first: Android shows no notification whose channel doesn't exist. */
  createDefaultChannels(): Promise<unknown> {
    channels ??= createDefaultChannels()
    return channels
  },

  createOrUpdateChannel: (): Promise<void> =>
    notifications.createChannel({
      id: 'custom-channel-id',
      name: `Custom channel - Counter: ${++lastChannelCounter}`,
      description: `A custom channel to categorise your custom notifications. Updated at: ${Date.now()}`,
      vibration: true,
    }),

  async localNotification({
    title,
    message,
    data = {},
    badge = 0,
    tag,
  }: LocalNotificationRequest): Promise<void> {
    const id = tag || ownId(++lastId)
    await NotifierService.createDefaultChannels()
    await notifications.post({
      id,
      title,
      message,
      data: { id: '1', ...data },
      image: data.image ? String(data.image) : undefined,
      channelId: CHANNEL,
      color: '#FFC200',
      badge,
      sound: true,
      vibration: VIBRATION,
    })
  },

  /** A sample, to try notifications with. */
  scheduleNotif: (soundName?: string): Promise<void> =>
    notifications.schedule(
      {
        id: ownId(++lastId),
        title: 'Scheduled Notification',
        message: 'My Notification Message',
        data: { sceen: 'home' },
        channelId: soundName ? 'sound-channel-id' : 'default-channel-id',
        color: 'blue',
        badge: 10,
        sound: Boolean(soundName),
        vibration: VIBRATION,
        actions: { Yes: true, No: false },
      },
      30_000,
    ),

  checkPermission: () => permissions.check('notifications'),
  requestPermissions: () => permissions.request('notifications'),
  /** Removes the last notification that was shown without a tag. */
  cancelNotif: (): Promise<void> => notifications.cancel(ownId(lastId)),
  cancelAll: (): Promise<void> => notifications.cancelAll(),
  abandonPermissions: (): Promise<void> => push.unregister(),
  getScheduledLocalNotifications: (): Promise<LocalNotification[]> => notifications.getScheduled(),
  getDeliveredNotifications: (): Promise<LocalNotification[]> => notifications.getDelivered(),
}
