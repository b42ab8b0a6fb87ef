import * as Notifications from 'expo-notifications'

const readToken = ({ data }: Notifications.DevicePushToken): string =>
  typeof data === 'string' ? data : JSON.stringify(data)

/** The token by which the push service knows this phone. Asking for it is what registers the phone. */
export const deviceToken = {
  register: async (): Promise<string> => readToken(await Notifications.getDevicePushTokenAsync()),
  forget: (): Promise<void> => Notifications.unregisterForNotificationsAsync(),
  onRefresh(listener: (token: string) => void): () => void {
    const subscription = Notifications.addPushTokenListener((token) => listener(readToken(token)))
    return () => subscription.remove()
  },
}
