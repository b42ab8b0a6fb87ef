import { getApps } from '@react-native-firebase/app'
import {
  deleteToken,
  getMessaging,
  getToken,
  onTokenRefresh,
  registerDeviceForRemoteMessages,
} from '@react-native-firebase/messaging'
import type { deviceToken as Contract } from './deviceToken'

/** The push service has tokens of its own for iPhones: it can't send to the one that Apple gives. */
export const deviceToken: typeof Contract = {
  async register() {
    // The phone registers by itself at the start, but not again after it has given that up.
    await registerDeviceForRemoteMessages(getMessaging())
    return getToken(getMessaging())
  },
  forget: () => deleteToken(getMessaging()),
  // The service exists only in builds that carry its configuration file.
  onRefresh: (listener) => (getApps().length > 0 ? onTokenRefresh(getMessaging(), listener) : () => {}),
}
