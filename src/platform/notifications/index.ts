import * as Expo from 'expo-notifications'
import type { LocalNotification, Notifications, ReceivedNotification } from './types'

// Without this the phone hides what arrives while the app is in use.
Expo.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
})

const read = ({ identifier, content }: Expo.NotificationRequest) => ({
  id: identifier,
  title: content.title ?? '',
  message: content.body ?? '',
  data: content.data ?? {},
})

function readResponse({ notification, actionIdentifier }: Expo.NotificationResponse): ReceivedNotification {
  const isButton = actionIdentifier !== Expo.DEFAULT_ACTION_IDENTIFIER
  return {
    ...read(notification.request),
    foreground: false,
    userInteraction: true,
    ...(isButton && { action: actionIdentifier }),
  }
}

/** The phone knows buttons only by the category that a notification names. */
async function categoryOf(actions: readonly string[] = []): Promise<string | undefined> {
  if (actions.length === 0) return undefined
  // The library refuses "-" and ":" in these names.
  const category = actions.join('_').replace(/[-:]/g, '_')
  await Expo.setNotificationCategoryAsync(
    category,
    actions.map((text) => ({ identifier: text, buttonTitle: text })),
  )
  return category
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
    // Kept by the phone until it is taken: the tap that started the app comes before any listener.
    const first = Expo.getLastNotificationResponse()
    if (first) {
      Expo.clearLastNotificationResponse()
      listener(readResponse(first))
    }
    const subscriptions = [
      Expo.addNotificationReceivedListener(({ request }) =>
        listener({ ...read(request), foreground: true, userInteraction: false }),
      ),
      Expo.addNotificationResponseReceivedListener((response) => {
        // Else the next subscription would find this tap once more.
        Expo.clearLastNotificationResponse()
        listener(readResponse(response))
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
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
