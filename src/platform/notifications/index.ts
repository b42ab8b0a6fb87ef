import { File, Paths } from 'expo-file-system'
import * as Expo from 'expo-notifications'
import { deviceInfo } from '../deviceInfo'
import { inTime } from '../inTime'
import { dataOf, idOf } from '../push/data'
import type { LocalNotification, NotificationListener, Notifications, ReceivedNotification } from './types'

let current: NotificationListener | undefined

const read = (request: Expo.NotificationRequest) => ({
  id: idOf(request),
  title: request.content.title ?? '',
  message: request.content.body ?? '',
  data: dataOf(request),
})

Expo.setNotificationHandler({
  // The app's own notifications come by here as well.
  handleNotification: async ({ request }) => {
    const isPush = request.trigger && 'type' in request.trigger && request.trigger.type === 'push'
    const isShown = !isPush || !current || (await current.onArrival(read(request)))
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    }
  },
})

function readResponse({ notification, actionIdentifier }: Expo.NotificationResponse): ReceivedNotification {
  const isButton = actionIdentifier !== Expo.DEFAULT_ACTION_IDENTIFIER
  return { ...read(notification.request), ...(isButton && { action: actionIdentifier }) }
}

/** The phone knows buttons only by the category that a notification names. */
async function categoryOf(actions: LocalNotification['actions'] = {}): Promise<string | undefined> {
  const texts = Object.keys(actions)
  if (texts.length === 0) return undefined
  // The library refuses "-" and ":" in these names.
  const category = texts.join('_').replace(/[-:]/g, '_')
  await Expo.setNotificationCategoryAsync(
    category,
    texts.map((text) => ({
      identifier: text,
      buttonTitle: text,
      options: { opensAppToForeground: actions[text] },
    })),
  )
  return category
}

/** In ms. After that the notification comes without its picture. */
const PICTURE_WAIT = 5000

/** The system takes the file for its own. Android's part of the library has no place for pictures. */
async function attachmentsOf({ image }: LocalNotification) {
  if (!image || deviceInfo.os !== 'ios') return undefined
  try {
    const file = await inTime(File.downloadFileAsync(image, Paths.cache, { idempotent: true }), PICTURE_WAIT)
    return [{ identifier: 'image', url: file.uri, type: null }]
  } catch {
    return undefined
  }
}

async function show(notification: LocalNotification, seconds?: number): Promise<void> {
  const { id, title, message, data, channelId, color, badge, sound = true, vibration, actions } = notification
  const content = {
    title,
    body: message,
    data,
    color,
    badge,
    sound,
    vibrate: vibration && [...vibration],
    categoryIdentifier: await categoryOf(actions),
    attachments: await attachmentsOf(notification),
  }
  const trigger: Expo.NotificationTriggerInput =
    seconds !== undefined
      ? { type: Expo.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds, channelId }
      : channelId !== undefined
        ? { channelId }
        : null
  await Expo.scheduleNotificationAsync({ identifier: id, content, trigger })
}

export const notifications: Notifications = {
  subscribe: (listener) => {
    current = listener
    // The tap that started the app came before there was a listener. The phone keeps it until it is cleared.
    const first = Expo.getLastNotificationResponse()
    if (first) {
      Expo.clearLastNotificationResponse()
      listener.onTap(readResponse(first))
    }
    const taps = Expo.addNotificationResponseReceivedListener((response) => {
      // Without this the next subscription would find the tap once more.
      Expo.clearLastNotificationResponse()
      listener.onTap(readResponse(response))
    })
    return () => {
      taps.remove()
      if (current === listener) current = undefined
    }
  },
  createChannel: async ({ id, name, description, vibration }) => {
    await Expo.setNotificationChannelAsync(id, {
      name,
      description,
      importance: Expo.AndroidImportance.HIGH,
      enableVibrate: vibration,
    })
  },
  post: (notification) => show(notification),
  schedule: (notification, ms) => show(notification, Math.max(1, Math.round(ms / 1000))),
  cancel: async (id) => {
    await Expo.cancelScheduledNotificationAsync(id)
    await Expo.dismissNotificationAsync(id)
  },
  cancelAll: async () => {
    await Expo.cancelAllScheduledNotificationsAsync()
    await Expo.dismissAllNotificationsAsync()
  },
  getScheduled: async () => (await Expo.getAllScheduledNotificationsAsync()).map(read),
  getDelivered: async () => (await Expo.getPresentedNotificationsAsync()).map(({ request }) => read(request)),
}
