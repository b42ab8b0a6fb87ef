import { APPNAME_CALLCENTER } from '@/foundation/constants/identity'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getCustomer, getLocalPackageCodePush } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { deviceInfo } from '@/platform/deviceInfo'

/** The device record for logs: the stored one, or a short one before the first start has stored it. */
export async function getDeviceInfo(): Promise<Record<string, unknown> | null> {
  try {
    const stored = storage.getItem(CONST_STORAGE.INFO_DEVICE)
    const userId = getCustomer().phoneNumber || 'GUEST'
    if (stored) return { ...JSON.parse(stored), userId }
    return {
      appId: APPNAME_CALLCENTER,
      userId,
      deviceId: deviceInfo.uniqueId,
      deviceName: await deviceInfo.getDeviceName(),
      deviceVersion: deviceInfo.appVersion,
      deviceVersionPatch: getLocalPackageCodePush().label,
      deviceLanguage: 'vn',
    }
  } catch {
    return null
  }
}
