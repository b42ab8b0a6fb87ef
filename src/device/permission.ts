/**
 * The phone's permissions, by what features need them for. Functions that guard a feature reject with the status when
 * the customer refuses, so that the caller can offer the settings page.
 */

import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { storage } from '@/foundation/storage/storage'
import { openSettings } from '@/foundation/utils/openSettings'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'
import type { PermissionName, PermissionStatus } from '@/platform/permissions/types'
import { push } from '@/platform/push'

const RESULTS = {
  GRANTED: 'granted',
  DENIED: 'denied',
  BLOCKED: 'blocked',
  UNAVAILABLE: 'unavailable',
  LIMITED: 'limited',
} as const satisfies Record<string, PermissionStatus>

const isAndroid = deviceInfo.os === 'android'
const isIos = deviceInfo.os === 'ios'

const CALL_SET: readonly PermissionName[] = isAndroid ? ['phoneState', 'callLog'] : []
const ALL: readonly PermissionName[] = [
  'camera',
  'microphone',
  'photos',
  'location',
  'contacts',
  ...(isAndroid ? (['writeStorage', 'callPhone', 'phoneState', 'callLog', 'bluetooth'] as const) : []),
]

/** Asks the customer unless the permission is there already. Rejects with the status when they refuse. */
async function ensure(name: PermissionName): Promise<'granted'> {
  const before = await permissions.check(name)
  const status = before === RESULTS.GRANTED ? before : await permissions.request(name)
  if (status !== RESULTS.GRANTED) throw status
  return status
}

async function checkPermissionGallery(): Promise<void> {
  await ensure('photos')
}

const checkPerCamera = () => ensure('camera')

async function checkPermissionRecord(): Promise<void> {
  await ensure('microphone')
}

/** Only older versions of Android ask for this permission. */
async function checkPermissionWriteStorage(): Promise<void> {
  if (!isAndroid || deviceInfo.apiLevel >= 33) return
  if ((await permissions.check('writeStorage')) !== RESULTS.UNAVAILABLE) await ensure('writeStorage')
}

async function checkCamAndGalleryRight(): Promise<void> {
  const failWith = (step: string) => (error: unknown) => {
    throw `camera ${step} failed: ${error}`
  }
  const before = await permissions.check('camera').catch(failWith('check'))
  const status =
    before === RESULTS.GRANTED ? before : await permissions.request('camera').catch(failWith('request'))
  if (status !== RESULTS.GRANTED) throw status
  checkPermissionGallery().catch(() => {})
}

type CameraStatus = PermissionStatus | 'error'

async function checkAndRequestCamera(): Promise<{ camera: CameraStatus }> {
  try {
    const camera = await permissions.check('camera')
    return { camera: camera === RESULTS.DENIED ? await permissions.request('camera') : camera }
  } catch {
    return { camera: 'error' }
  }
}

async function checkAndRequestPermissionCamera(): Promise<{ camera: CameraStatus; micro: CameraStatus }> {
  const names = ['camera', 'microphone'] as const
  try {
    let statuses = await permissions.checkMultiple(names)
    if (names.some((name) => statuses[name] === RESULTS.DENIED)) {
      await permissions.requestMultiple(names)
      statuses = await permissions.checkMultiple(names)
    }
    return { camera: statuses.camera, micro: statuses.microphone }
  } catch {
    return { camera: 'error', micro: 'error' }
  }
}

async function checkStatusNotifi(): Promise<PermissionStatus> {
  const log = (outcome: unknown) => isAndroid && LoggerWSInfo('PERMISSION_ANDROID', outcome)
  try {
    const status = await permissions.check('notifications')
    log(status)
    return status
  } catch (error) {
    log(JSON.stringify(error))
    throw error
  }
}

/** The push service's own permission, which only iOS has. */
async function checkPermissionNotification(): Promise<void> {
  if (isIos) await push.requestPermission()
}

/** Asks once, on the first run; `force` asks again. On iPhones only. */
async function requestPermissionNotification(force = false): Promise<void> {
  const isFirstRun = !storage.getItem(CONST_STORAGE.ISFIRSTTIME)
  if (isIos && (isFirstRun || force)) await permissions.request('notifications')
}

const LocationStatus = () => permissions.request('location')
const checkLocationStatus = () => permissions.check('location')

/** Whether calls have all they need. A permission that this version of Android doesn't have counts as granted. */
async function checkCallPermissionsAndroid(names: readonly PermissionName[] = CALL_SET): Promise<boolean> {
  if (names.length === 0) return true
  const statuses = await permissions.checkMultiple(names)
  return names.every((name) => statuses[name] === RESULTS.GRANTED || statuses[name] === RESULTS.UNAVAILABLE)
}

async function requestCallPermissionsAndroid(): Promise<void> {
  if (!(await checkCallPermissionsAndroid())) await permissions.requestMultiple(CALL_SET)
}

/** Calls work without a headset, so a customer who blocked it is not kept from calling. */
async function checkPermissionBluetooth(): Promise<boolean> {
  if (!isAndroid || (await permissions.check('bluetooth')) !== RESULTS.DENIED) return true
  return (await permissions.request('bluetooth')) === RESULTS.GRANTED
}

function checkAllPermission(): void {
  permissions
    .checkMultiple(ALL)
    .then(() => permissions.check('notifications'))
    .catch(() => {})
}

/** One record, since feature modules are handed the whole of it. */
export const permission = {
  checkPermissionGallery,
  checkPerCamera,
  checkPermissionRecord,
  checkPermissionWriteStorage,
  checkCamAndGalleryRight,
  checkAndRequestCamera,
  checkAndRequestPermissionCamera,
  checkStatusNotifi,
  checkPermissionNotification,
  requestPermissionNotification,
  LocationStatus,
  checkLocationStatus,
  checkCallPermissionsAndroid,
  requestCallPermissionsAndroid,
  checkPermissionBluetooth,
  checkAllPermission,
  OPEN_SETTINGS: openSettings,
  RESULTS,
}
