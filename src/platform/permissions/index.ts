import { Camera } from 'expo-camera'
import * as Location from 'expo-location'
import * as MediaLibrary from 'expo-media-library'
import * as Notifications from 'expo-notifications'
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is only called where the platform is Android.
import { Linking, type Permission, PermissionsAndroid, Platform } from 'react-native'
import { forEach } from './each'
import type { PermissionName, PermissionStatus, Permissions } from './types'

type Answer = { granted: boolean; canAskAgain: boolean; accessPrivileges?: 'all' | 'limited' | 'none' }
type Facility = { check(): Promise<Answer>; request(): Promise<Answer> }

const facilities: Partial<Record<PermissionName, Facility>> = {
  camera: { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
  microphone: {
    check: Camera.getMicrophonePermissionsAsync,
    request: Camera.requestMicrophonePermissionsAsync,
  },
  photos: {
    check: () => MediaLibrary.getPermissionsAsync(false, ['photo', 'video']),
    request: () => MediaLibrary.requestPermissionsAsync(false, ['photo', 'video']),
  },
  location: {
    check: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  },
  notifications: {
    check: Notifications.getPermissionsAsync,
    request: () =>
      Notifications.requestPermissionsAsync({
        ios: { allowAlert: true, allowSound: true, allowBadge: true },
      }),
  },
}

/** Permissions that only Android has, with the levels on which it asks for them. */
const android: Partial<Record<PermissionName, { permission: Permission; from: number; to: number }>> = {
  writeStorage: { permission: PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE, from: 0, to: 29 },
  contacts: { permission: PermissionsAndroid.PERMISSIONS.READ_CONTACTS, from: 0, to: 999 },
  callPhone: { permission: PermissionsAndroid.PERMISSIONS.CALL_PHONE, from: 0, to: 999 },
  phoneState: { permission: PermissionsAndroid.PERMISSIONS.READ_PHONE_STATE, from: 0, to: 999 },
  callLog: { permission: PermissionsAndroid.PERMISSIONS.READ_CALL_LOG, from: 0, to: 999 },
  bluetooth: { permission: PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT, from: 31, to: 999 },
}

function read({ granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus {
  // On Android limited access is as good as full access: its picker lets customers add any photo without a permission.
  if (accessPrivileges === 'limited' && Platform.OS === 'ios') return 'limited'
  if (granted) return 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

function androidPermission(name: PermissionName): Permission | undefined {
  const entry = android[name]
  if (Platform.OS !== 'android' || !entry) return undefined
  return Platform.Version >= entry.from && Platform.Version <= entry.to ? entry.permission : undefined
}

async function check(name: PermissionName): Promise<PermissionStatus> {
  const facility = facilities[name]
  if (facility) return read(await facility.check())
  const permission = androidPermission(name)
  if (!permission) return 'unavailable'
  // Android tells "blocked" only in answer to a request.
  return (await PermissionsAndroid.check(permission)) ? 'granted' : 'denied'
}

async function request(name: PermissionName): Promise<PermissionStatus> {
  const facility = facilities[name]
  if (facility) return read(await facility.request())
  const permission = androidPermission(name)
  if (!permission) return 'unavailable'
  const answer = await PermissionsAndroid.request(permission)
  return answer === 'never_ask_again' ? 'blocked' : answer
}

export const permissions: Permissions = {
  check,
  request,
  checkMultiple: (names) => forEach(names, check),
  requestMultiple: (names) => forEach(names, request),
  openSettings: async () => {
    await Linking.openSettings()
    return true
  },
}
