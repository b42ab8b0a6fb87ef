import { openSettings } from '@/foundation/utils/openSettings'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'
import type { PermissionName } from '@/platform/permissions/types'

type PlatformPermission = PermissionName | undefined

const { os, apiLevel } = deviceInfo
const onAndroid = (name: PermissionName, isNeeded = true): PlatformPermission =>
  os === 'android' && isNeeded ? name : undefined

/** What the system asks for; without an entry, or with none on this system, nothing has to be asked. */
const PERMISSIONS: Readonly<Record<string, PlatformPermission>> = {
  camera: 'camera',
  photo: 'photos',
  storage: onAndroid('writeStorage', apiLevel <= 29),
  location: 'location',
  contacts: 'contacts',
  microphone: 'microphone',
  callphone: onAndroid('callPhone'),
  bluetooth: onAndroid('bluetooth', apiLevel > 30),
}

const isGranted = (status: string): boolean => status === 'granted' || status === 'limited'

async function checkPermission(name: string): Promise<boolean> {
  if (!name) return false
  const permission = Object.hasOwn(PERMISSIONS, name) ? PERMISSIONS[name] : undefined
  if (!permission) return true
  if (isGranted(await permissions.check(permission))) return true
  // A system that has been told never to ask again answers without asking.
  return isGranted(await permissions.request(permission))
}

/** Completes with "granted", asking the customer when that is needed; fails with "denied". */
export async function requestPermission(name: string): Promise<'granted'> {
  const granted = await checkPermission(name).catch((error) => {
    console.log('ERROR CHECK PERRMISION', error)
    return false
  })
  if (!granted) throw 'denied'
  return 'granted'
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Opens the app's page in the system settings. */
export async function openSetting(): Promise<void> {
  try {
    await openSettings()
  } catch (error) {
    console.log('ERROR OPEN SETTING', error)
  }
}

/** Completes with "granted" or fails with "denied"; asks nothing. */
export async function checkNotificationsPermission(): Promise<'granted'> {
  if ((await permissions.check('notifications')) !== 'granted') throw 'denied'
  return 'granted'
}
