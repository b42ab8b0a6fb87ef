/** Facts about the device, the build and its screen. */
import { ENV } from '@/foundation/constants/identity'
import { HEADER_HEIGHT, HEIGHT_TABBAR, height as screenHeight } from '@/foundation/constants/metrics'
import { deviceInfo } from '@/platform/deviceInfo'
import { screen } from '@/platform/screen'
import { settings } from '@/platform/settings'

export const getVersion = () => deviceInfo.appVersion
export const getBundleId = () => deviceInfo.applicationId
export const getDeviceType = () => deviceInfo.deviceType
export const getUniqueId = async () => deviceInfo.uniqueId
export const getDeviceName = () => deviceInfo.getDeviceName()

export const getEnvironment = () => settings.ENV.toUpperCase()

/** The text beside the version. It is empty in live builds: customers don't see it. */
export const showEnvironment = () => (getEnvironment() === ENV.LIVE ? '' : getEnvironment())

const SHORT_NAMES: Record<string, string> = { STAGING: 'STAGING', PRODUCTION: 'PROD', LIVE: 'LIVE' }

export const getENVUppercase = () => SHORT_NAMES[getEnvironment()] ?? 'DEV'

/** The service of the feature modules has no "DEV"; developers use its staging modules. */
export const getENVUppercaseModuleApp = () => SHORT_NAMES[getEnvironment()] ?? 'STAGING'

/** The window; the physical screen is in the constants. */
export const { width, height } = screen.window

/** Standard modals are as wide as the window less 32, up to this. */
export const MODAL_MAX_STANDARD_WIDTH = 360

/** What is left of the screen between header and tab bar. */
export const getArealHeightScreen = () => screenHeight - HEADER_HEIGHT - HEIGHT_TABBAR

/** Whether the keyboard offers one-time codes from messages. */
export const isAutoFillSupported =
  deviceInfo.os === 'ios' && Number.parseFloat(deviceInfo.systemVersion) >= 12

// Switches that feature modules ask; this build has one answer for each.
export const lockFunctionWithRole = async () => false
export const isUseNewApi = async () => true
export const hasUseNewAuthen = async () => true
