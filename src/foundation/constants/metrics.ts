import { Mixins } from '@/foundation/theme/mixins'
import { deviceInfo } from '@/platform/deviceInfo'
import type { DeviceInfo } from '@/platform/deviceInfo/types'
import { screen } from '@/platform/screen'
import type { Size } from '@/platform/screen/types'
import { ios } from './identity'

/** Size of the physical screen when the app started. */
export const { width, height } = screen.screen

export const HEADER_HEIGHT = Mixins.scale(67)
export const BAR_HEIGHT_ANDROID = 56
export const BAR_HEIGHT_IOS = 49
export const HEIGHT_TABBAR = ios ? BAR_HEIGHT_IOS : BAR_HEIGHT_ANDROID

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

const iPhone = findNotchedIPhone(deviceInfo, screen.window)

export const isIPhoneX = () => iPhone?.name === 'X'
export const isIPhoneXMax = () => iPhone?.name === 'XMax'
export const isIPhone12 = () => iPhone?.name === '12'
export const isIPhone12Max = () => iPhone?.name === '12Max'
export const isIPhoneWithMonobrow = () => iPhone !== undefined

/** `skipAndroid` for screens that Android already places below its status bar. */
export function getStatusBarHeight(skipAndroid?: boolean): number {
  if (deviceInfo.os === 'ios') return iPhone?.statusBar ?? 20
  if (deviceInfo.os === 'android') return skipAndroid ? 0 : screen.statusBarHeight
  return 0
}
