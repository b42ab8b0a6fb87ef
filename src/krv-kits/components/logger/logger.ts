import { configure, configureInfoDevice, LoggerMobile } from '@/krv-sdk/metric/metricLogger'
import { deviceInfo } from '@/platform/deviceInfo'

/** Unlike the app's loggers of these names, they add neither a level nor a tag. */
export function LoggerWSInfo(...args: unknown[]): void {
  void LoggerMobile(...args)
}

export const LoggerWSError = LoggerWSInfo

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

type LoggerSettings = {
  appName?: string
  version?: string
  environment?: string
  deviceName?: string
  username?: string
  deviceId?: string
  deviceVersion?: string
  /** Label of the installed over-the-air update. */
  VersionCodePush?: string
}

const NONE = 'none'
const APP_ID_ENDING = { android: '_ANDROID', ios: '_IOS' }

function getAppId(appName: string | undefined): string {
  return deviceInfo.os === 'web' ? '' : (appName || 'NONE') + APP_ID_ENDING[deviceInfo.os]
}

/** Names the app and its device in all later log lines; what is not given becomes "none". */
export function configLogger(settings: LoggerSettings): void {
  configure({
    appName: settings.appName || NONE,
    version: settings.version || NONE,
    environment: settings.environment?.toUpperCase() || NONE,
  })
  configureInfoDevice({
    deviceName: settings.deviceName || NONE,
    environment: settings.environment || NONE,
    appId: getAppId(settings.appName),
    userId: settings.username || 'GUEST',
    deviceId: settings.deviceId || NONE,
    deviceVersion: settings.deviceVersion || NONE,
    deviceVersionPatch: settings.VersionCodePush || NONE,
    deviceLanguage: 'vn',
    logTime: '',
    logs: undefined,
  })
}
