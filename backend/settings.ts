import { join } from 'node:path'
import { loadSettings } from '../scripts/settings'

/** The root of the repository, where `.env` and the built web app lie. */
export const ROOT = join(__dirname, '..')

/** What this server shares with the app: paths of its services, and the keys that both sides hold. */
export type Settings = {
  HOST: string
  PROFILE_SERVICE: string
  PRODUCT_SERVICE: string
  PREFIX_MEDIA_SERVICE: string
  HOST_MICRO: string
  MICRO_APP_SERVICE: string
  WS: string
  STATIC_HOST: string
  LOG_SERVICE_HOST: string
  WORLD_TIME_URL: string
  REACHABILITY_URL: string
  REPORT_HOST: string
  CALL_CENTER: string
  CALL_GATEWAY: string
  AUTHEN_KEY_VALUE: string
  VALUE_SALT: string
  INIT_VECTOR: string
  LOG_SERVICE_OTP_KEY: string
  /** Signs the feature modules. The app holds the other half. */
  MODULE_PRIVATE_KEY: string
}

/** Names in `.env`; keys have no default, so that none can slip into the code. */
export function readSettings(): Settings {
  loadSettings(ROOT)
  const find = (name: string): string => {
    const value = process.env[name]
    if (value === undefined) throw new Error(`${name} is not set; .env holds the development values`)
    return value
  }
  // Services on other hosts are not played here. What the rest needs of them keeps the paths of `.env`.
  const own = loadSettings(ROOT, ['.env'], {})
  const read = (name: keyof Settings): string => {
    const value = find(`EXPO_PUBLIC_${name}`)
    return /^\w+:\/\//.test(value) ? (own[`EXPO_PUBLIC_${name}`] ?? '') : value
  }
  return {
    HOST: read('HOST'),
    PROFILE_SERVICE: read('PROFILE_SERVICE'),
    PRODUCT_SERVICE: read('PRODUCT_SERVICE'),
    PREFIX_MEDIA_SERVICE: read('PREFIX_MEDIA_SERVICE'),
    HOST_MICRO: read('HOST_MICRO'),
    MICRO_APP_SERVICE: read('MICRO_APP_SERVICE'),
    WS: read('WS'),
    STATIC_HOST: read('STATIC_HOST'),
    LOG_SERVICE_HOST: read('LOG_SERVICE_HOST'),
    WORLD_TIME_URL: read('WORLD_TIME_URL'),
    REACHABILITY_URL: read('REACHABILITY_URL'),
    REPORT_HOST: read('REPORT_HOST'),
    CALL_CENTER: read('CALL_CENTER'),
    CALL_GATEWAY: read('CALL_GATEWAY'),
    AUTHEN_KEY_VALUE: read('AUTHEN_KEY_VALUE'),
    VALUE_SALT: read('VALUE_SALT'),
    INIT_VECTOR: read('INIT_VECTOR'),
    LOG_SERVICE_OTP_KEY: read('LOG_SERVICE_OTP_KEY'),
    // The build writes settings with the prefix into the app, and this one must never get there.
    MODULE_PRIVATE_KEY: find('MODULE_PRIVATE_KEY'),
  }
}

/** The path on this server of an address as the app composes it, with or without a host in front. */
export const pathOf = (address: string): string =>
  new URL(address, 'http://127.0.0.1').pathname.replace(/\/{2,}/g, '/')
