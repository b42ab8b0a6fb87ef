import { Mixins } from '@/foundation/theme/mixins'
import { deviceInfo } from '@/platform/deviceInfo'
import { screen } from '@/platform/screen'
import { ios } from './identity'
import { findNotchedIPhone } from './notchedIPhones'

/** Size of the physical screen when the app started. */
export const { width, height } = screen.screen

export const HEADER_HEIGHT = Mixins.scale(67)
export const BAR_HEIGHT_ANDROID = 56
export const BAR_HEIGHT_IOS = 49
export const HEIGHT_TABBAR = ios ? BAR_HEIGHT_IOS : BAR_HEIGHT_ANDROID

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
