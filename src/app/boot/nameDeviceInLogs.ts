import { getDeviceApp } from '@/foundation/storage/records'
import { configureInfoDevice } from '@/krv-sdk/metric/metricLogger'
import { deviceInfo } from '@/platform/deviceInfo'

/** Every later log line carries the device's record. */
export function nameDeviceInLogs(): void {
  const { osVersion: _unused, ...device } = getDeviceApp()
  configureInfoDevice({ ...device, deviceLanguage: 'vn', platform: deviceInfo.os.toUpperCase() })
}
