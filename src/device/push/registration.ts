/** How this phone gets notifications: by push, where the customer allows it, else over the socket. */
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { getAppSettings, setAppSettings } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { push } from '@/platform/push'
import { permission } from '../permission'
import { NotificationHandler } from './handler'

const TAG = 'setNotificationsHandler'
const { IS_ALLOW_NOTIFY, SUBTOKEN_NOTIFICATION, TOKEN_NOTIFICATION } = CONST_STORAGE

const isAllowed = async () => (await permission.checkStatusNotifi()) === permission.RESULTS.GRANTED

/** Runs when the push service has given this phone another token: pushes to the old one are lost. */
export const tokenChange = { run: () => {} }

async function keepRefreshedToken(fcmToken: string): Promise<void> {
  // Phones also report a token here that `getToken` has just given.
  if (fcmToken === getAppSettings().fcmToken) return
  LoggerWSInfo(TAG, 'onTokenRefresh')
  const subscriberType = (await isAllowed()) ? 'SUB_FB' : 'SUB_SOCK'
  setAppSettings({ update: { fcmToken, subscriberType } })
  tokenChange.run()
}

let isListening = false

/**
 * Stores whether notifications come by push or over the socket, and the push token. The next subscription tells the
 * back-end. Never fails.
 */
export async function setNotificationsHandler(): Promise<void> {
  try {
    if (!(await isAllowed())) return setAppSettings({ update: { subscriberType: 'SUB_SOCK' } })
    // Listen before asking: a token that comes too late for `getToken` is reported here.
    if (!isListening) push.onTokenRefresh((fresh) => void keepRefreshedToken(fresh).catch(() => {}))
    isListening = true
    await push.register()
    const token = await push.getToken()
    // Not the token itself: whoever read it in the log could send pushes to this phone.
    LoggerWSInfo(TAG, 'fcm', token ? 'present' : 'absent')
    if (!token) throw new Error('The push service gives no token')
    const { fcmToken, voipToken } = getAppSettings()
    if (fcmToken !== token && voipToken) storage.deleteKeys([SUBTOKEN_NOTIFICATION])
    setAppSettings({ update: { fcmToken: token, subscriberType: 'SUB_FB' } })
    NotificationHandler.onRegister({ token })
  } catch (error) {
    LoggerWSInfo(TAG, 'error', reasonOf(error))
  }
}

const isPermitted = async () => (await push.requestPermission()) !== 'denied'

/** Asks the customer, where that is still possible. Null when they refuse. */
export async function getTokenNotification(): Promise<string | null> {
  try {
    if (!(await isPermitted())) return null
    const stored = storage.getItem(TOKEN_NOTIFICATION)
    LoggerWSInfo('FCM', stored ? 'present' : 'absent')
    if (stored) return stored
    if (!push.isRegistered()) await push.register()
    const token = await push.getToken()
    storage.setItem(TOKEN_NOTIFICATION, token)
    return token
  } catch {
    return null
  }
}

export async function checkNotificationPermissionStatus(): Promise<boolean> {
  const isAllowed = await isPermitted()
  storage.setItem(IS_ALLOW_NOTIFY, isAllowed)
  return isAllowed
}
