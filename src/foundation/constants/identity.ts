import { deviceInfo } from '@/platform/deviceInfo'
import { settings } from '@/platform/settings'

export const android = deviceInfo.os === 'android'
export const ios = deviceInfo.os === 'ios'

export const APPNAME = 'VUDIVER'

/** The name that the call centre, push subscriptions and the secure store know the app by. */
export const APPNAME_CALLCENTER = { ios: 'VUZARID_ERU', android: 'DEZEDUV_IVOZODE', web: APPNAME }[
  deviceInfo.os
]

export const ENV = { DEV: 'DEV', STAGING: 'STAGING', PRODUCTION: 'PRODUCTION', LIVE: 'LIVE' } as const

const environment = settings.ENV.toUpperCase()
export const ISDEV = environment === ENV.DEV
export const ISSTAGING = environment === ENV.STAGING
export const ISPRODUCTION = environment === ENV.PRODUCTION
export const ISLIVE = environment === ENV.LIVE

/** The button that opens the log of requests, and other things for testers. Live builds never have them. */
export const HAS_TESTER_TOOLS = !ISLIVE && settings.TESTER_TOOLS !== 'off'

/** Whether the script runs inside the development shell, which brings a module of its own. */
export function isExpo(): boolean {
  const { expo } = globalThis as { expo?: { modules?: Record<string, unknown> } }
  return Boolean(expo?.modules?.ExpoGo)
}
