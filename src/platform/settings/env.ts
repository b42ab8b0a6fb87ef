import type { Settings } from './types'

/**
 * The bundler puts a value in place of each `process.env.EXPO_PUBLIC_<name>` that it finds written out in
 * full; a computed name would stay empty on phones. Keys and credentials have no default on purpose.
 */
const ENVIRONMENT: Record<keyof Settings, string | undefined> = {
  HOST: process.env.EXPO_PUBLIC_HOST,
  PROFILE_SERVICE: process.env.EXPO_PUBLIC_PROFILE_SERVICE,
  PRODUCT_SERVICE: process.env.EXPO_PUBLIC_PRODUCT_SERVICE,
  PREFIX_MEDIA_SERVICE: process.env.EXPO_PUBLIC_PREFIX_MEDIA_SERVICE,
  HOST_MICRO: process.env.EXPO_PUBLIC_HOST_MICRO,
  MICRO_APP_SERVICE: process.env.EXPO_PUBLIC_MICRO_APP_SERVICE,
  MODULE_PUBLIC_KEY: process.env.EXPO_PUBLIC_MODULE_PUBLIC_KEY,
  UPDATE_HOST: process.env.EXPO_PUBLIC_UPDATE_HOST,
  WS: process.env.EXPO_PUBLIC_WS,
  TILES_MAP: process.env.EXPO_PUBLIC_TILES_MAP,
  ENV: process.env.EXPO_PUBLIC_ENV,
  TESTER_TOOLS: process.env.EXPO_PUBLIC_TESTER_TOOLS,
  STATIC_HOST: process.env.EXPO_PUBLIC_STATIC_HOST,
  PRODUCT_IMAGE_HOST: process.env.EXPO_PUBLIC_PRODUCT_IMAGE_HOST,
  TICKET_HOST: process.env.EXPO_PUBLIC_TICKET_HOST,
  CONTENT_HOST: process.env.EXPO_PUBLIC_CONTENT_HOST,
  CONTENT_DELIVERY_HOST: process.env.EXPO_PUBLIC_CONTENT_DELIVERY_HOST,
  FILE_SHARING_HOST: process.env.EXPO_PUBLIC_FILE_SHARING_HOST,
  SHARE_TOKENS: process.env.EXPO_PUBLIC_SHARE_TOKENS,
  REVIEW_UPLOAD_HOST: process.env.EXPO_PUBLIC_REVIEW_UPLOAD_HOST,
  SERVICE_REVIEW_UPLOAD_HOST: process.env.EXPO_PUBLIC_SERVICE_REVIEW_UPLOAD_HOST,
  BRAND_NAME: process.env.EXPO_PUBLIC_BRAND_NAME,
  AUTHEN_KEY_VALUE: process.env.EXPO_PUBLIC_AUTHEN_KEY_VALUE,
  VALUE_SALT: process.env.EXPO_PUBLIC_VALUE_SALT,
  INIT_VECTOR: process.env.EXPO_PUBLIC_INIT_VECTOR,
  LOG_SERVICE_HOST: process.env.EXPO_PUBLIC_LOG_SERVICE_HOST,
  LOG_SERVICE_OTP_KEY: process.env.EXPO_PUBLIC_LOG_SERVICE_OTP_KEY,
  WORLD_TIME_URL: process.env.EXPO_PUBLIC_WORLD_TIME_URL,
  REACHABILITY_URL: process.env.EXPO_PUBLIC_REACHABILITY_URL,
  CALL_GATEWAY: process.env.EXPO_PUBLIC_CALL_GATEWAY,
  CALL_GATEWAY_SECRET: process.env.EXPO_PUBLIC_CALL_GATEWAY_SECRET,
  CALL_GATEWAY_OUTBOUND: process.env.EXPO_PUBLIC_CALL_GATEWAY_OUTBOUND,
  CALL_STREAM_SECRET: process.env.EXPO_PUBLIC_CALL_STREAM_SECRET,
  CALL_SERVER: process.env.EXPO_PUBLIC_CALL_SERVER,
  CALL_DOMAIN: process.env.EXPO_PUBLIC_CALL_DOMAIN,
  CALL_DOMAIN_OUTBOUND: process.env.EXPO_PUBLIC_CALL_DOMAIN_OUTBOUND,
  CALL_RELAY: process.env.EXPO_PUBLIC_CALL_RELAY,
  CALL_RELAY_USER: process.env.EXPO_PUBLIC_CALL_RELAY_USER,
  CALL_RELAY_CREDENTIAL: process.env.EXPO_PUBLIC_CALL_RELAY_CREDENTIAL,
  CALLER_NUMBER: process.env.EXPO_PUBLIC_CALLER_NUMBER,
  CALL_CENTER: process.env.EXPO_PUBLIC_CALL_CENTER,
  CALL_CENTER_DISPLAY: process.env.EXPO_PUBLIC_CALL_CENTER_DISPLAY,
  HOTLINE: process.env.EXPO_PUBLIC_HOTLINE,
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
  METRIC_HOSTS: process.env.EXPO_PUBLIC_METRIC_HOSTS,
  ALLOWED_LINKS: process.env.EXPO_PUBLIC_ALLOWED_LINKS,
  REPORT_HOST: process.env.EXPO_PUBLIC_REPORT_HOST,
  TRADE_REGISTRATION_URL: process.env.EXPO_PUBLIC_TRADE_REGISTRATION_URL,
  TRADE_BADGE_URL: process.env.EXPO_PUBLIC_TRADE_BADGE_URL,
  ANDROID_STORE_URL: process.env.EXPO_PUBLIC_ANDROID_STORE_URL,
  IOS_STORE_URL: process.env.EXPO_PUBLIC_IOS_STORE_URL,
}

const SOCKETS = ['WS', 'CALL_GATEWAY', 'CALL_GATEWAY_OUTBOUND']

/** Values that begin with "/" belong to the host that serves the app; `origin` is that host. */
export function readSettings(origin: string): Settings {
  const settings = {} as Record<keyof Settings, string>
  for (const name of Object.keys(ENVIRONMENT) as (keyof Settings)[]) {
    const value = ENVIRONMENT[name] ?? ''
    if (!value.startsWith('/')) settings[name] = value
    else settings[name] = (SOCKETS.includes(name) ? origin.replace(/^http/, 'ws') : origin) + value
  }
  return settings
}
