import type { DeviceInfo } from '@/platform/deviceInfo/types'
import type { Size } from '@/platform/screen/types'

/** Phones with a cut-out in the screen, known by the size of their window in points. */
const NOTCHED = [
  { name: 'X', width: 375, height: 812, statusBar: 44 },
  { name: 'XMax', width: 414, height: 896, statusBar: 44 },
  { name: '12', width: 390, height: 844, statusBar: 47 },
  { name: '12Max', width: 428, height: 926, statusBar: 47 },
] as const

export function findNotchedIPhone(device: Pick<DeviceInfo, 'os' | 'isPad' | 'isTV'>, window: Size) {
  if (device.os !== 'ios' || device.isPad || device.isTV) return undefined
  return NOTCHED.find((phone) => phone.width === window.width && phone.height === window.height)
}
