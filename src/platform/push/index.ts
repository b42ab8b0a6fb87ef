import * as Notifications from 'expo-notifications'
import { inTime } from '../inTime'
import { dataOf } from './data'
import { deviceToken } from './deviceToken'
import type { Push } from './types'

/** Without network an iPhone answers only once it is back; the new token is then told to `onTokenRefresh`. */
const LONGEST_WAIT = 10_000
const askForToken = () => inTime(deviceToken.register(), LONGEST_WAIT)

/** Whether this run has registered; the phone itself does not tell. */
let isRegistered = false

const texts = (data: Record<string, unknown>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(data).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  )

export const push: Push = {
  requestPermission: async () => {
    const { granted, ios } = await Notifications.requestPermissionsAsync()
    if (ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL) return 'provisional'
    return granted ? 'authorized' : 'denied'
  },
  isRegistered: () => isRegistered,
  register: async () => {
    // Asking for the token is what registers the device.
    await askForToken()
    isRegistered = true
  },
  unregister: async () => {
    await Notifications.unregisterForNotificationsAsync()
    isRegistered = false
  },
  getToken: async () => (await askForToken()) || null,
  deleteToken: async () => {
    await deviceToken.forget()
    isRegistered = false
  },
  onTokenRefresh: deviceToken.onRefresh,
  onForegroundMessage: (listener) => {
    const subscription = Notifications.addNotificationReceivedListener(({ request }) => {
      const { trigger, content } = request
      // Notifications that the app posts itself arrive here as well.
      if (!(trigger && 'type' in trigger && trigger.type === 'push')) return
      const message = { title: content.title ?? undefined, body: content.body ?? undefined }
      listener({ ...message, data: texts(dataOf(request)) })
    })
    return () => subscription.remove()
  },
  setBadge: async (count) => {
    await Notifications.setBadgeCountAsync(count)
  },
  getBadge: () => Notifications.getBadgeCountAsync(),
}
