import * as Application from 'expo-application'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import { getLocales } from 'expo-localization'
import * as SecureStore from 'expo-secure-store'
import { Platform } from 'react-native'
// Not from the package's main file, which would load all its ciphers at the start.
import { randomUUID } from 'react-native-quick-crypto/src/random'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { bestLanguage } from './language'
import type { DeviceInfo } from './types'

const TYPES: Record<number, string> = {
  [Device.DeviceType.PHONE]: 'Handset',
  [Device.DeviceType.TABLET]: 'Tablet',
  [Device.DeviceType.TV]: 'Tv',
}

/** iOS tells its own identifier only later, so this installation gets one that can be read at once. */
function readUniqueId(): string {
  if (Platform.OS === 'android') return Application.getAndroidId()
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }
  try {
    const stored = SecureStore.getItem('installation', options)
    if (stored) return stored
    const fresh = randomUUID()
    SecureStore.setItem('installation', fresh, options)
    return fresh
  } catch {
    // The key chain fails now and then. The app must start all the same.
    return randomUUID()
  }
}

/** Status bars are taller where a camera is cut into the screen: 20 points without one on iOS, 24 on Android. */
function readHasNotch(): boolean {
  if (Platform.OS === 'android') return Constants.statusBarHeight > 24
  // iOS 27 no longer tells the app the height of its status bar, only what it covers of the window.
  return (initialWindowMetrics?.insets.top ?? 0) > 20
}

export const deviceInfo: DeviceInfo = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  uniqueId: readUniqueId(),
  model: Device.modelName ?? '',
  deviceType: TYPES[Device.deviceType ?? -1] ?? 'unknown',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  applicationId: Application.applicationId ?? '',
  applicationName: Application.applicationName ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  apiLevel: Device.platformApiLevel ?? 0,
  hasNotch: readHasNotch(),
  isPad: Platform.OS === 'ios' && Platform.isPad,
  isTV: Platform.isTV,
  getDeviceName: async () => Device.deviceName ?? Device.modelName ?? '',
  findBestLanguage: (tags) =>
    bestLanguage(
      tags,
      getLocales().map((one) => ({ tag: one.languageTag, isRTL: one.textDirection === 'rtl' })),
    ),
  locale: getLocales()[0].languageTag,
}
