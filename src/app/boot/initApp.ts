import { biometry } from '@/device/biometry'
import { getDeltaTime } from '@/features/signIn/requests/authen'
import { onSignOut } from '@/features/signIn/sessionSteps'
import { APPNAME, ISLIVE } from '@/foundation/constants/identity'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { setI18nConfig } from '@/foundation/i18n/i18n'
import { eventsTracker } from '@/foundation/logging/tracker'
import { getItem, setItem, setSItem } from '@/foundation/storage/items'
import {
  getCustomer,
  getDeviceApp,
  getLocalPackageCodePush,
  setDeviceApp,
} from '@/foundation/storage/records'
import { getEnvironment, getVersion } from '@/foundation/utils/device'
import { sleep } from '@/foundation/utils/timers'
import { configure } from '@/krv-sdk/metric/metricLogger'
import { startMetric } from '@/krv-sdk/metric/recorder'
import { analytics } from '@/platform/analytics'
import { appState } from '@/platform/appState'
import { crashReports } from '@/platform/crashReports'
import { deviceInfo } from '@/platform/deviceInfo'
import { settings } from '@/platform/settings'
import { isFirstRun } from './firstRun'
import { getInstallReferrerInfo } from './installReferrer'
import { nameDeviceInLogs } from './nameDeviceInLogs'
import { runSteps, type Step } from './runSteps'

const GUEST = 'GUEST'

/** Secure storage outlives the app: a new installation may still find the password of an earlier one. */
async function clearKeyData(): Promise<void> {
  if (isFirstRun) await biometry.deleteSensitiveCode()
}

function initSData(): void {
  setItem(CONST_STORAGE.TIME_GET_OTP, '')
  setItem(CONST_STORAGE.NUMBER_GET_OTP, '')
  setSItem(CONST_STORAGE.KEY_SALT, CONST_STORAGE.VALUE_SALT)
  setSItem(CONST_STORAGE.AUTHEN_KEY, CONST_STORAGE.AUTHEN_KEY_VALUE)
}

async function storeDevice(): Promise<void> {
  setDeviceApp({
    update: {
      appId: APPNAME,
      userId: getCustomer().phoneNumber || GUEST,
      platform: deviceInfo.os.toUpperCase(),
      environment: getEnvironment(),
      deviceId: deviceInfo.uniqueId,
      deviceName: await deviceInfo.getDeviceName(),
      osVersion: deviceInfo.systemVersion,
      deviceVersion: getVersion(),
      deviceVersionPatch: getLocalPackageCodePush().label,
      deviceLanguage: 'vn',
      idfa: '',
      adid: '',
    },
  })
  // The splash has done this already, but in a first run the device's record was still empty then.
  nameDeviceInLogs()
}

function initExceptionHandlerForApp(): void {
  const { userId, deviceId, deviceName, deviceVersionPatch } = getDeviceApp()
  eventsTracker.init(userId || GUEST, {
    app_name: APPNAME,
    deviceId,
    patch_version: deviceVersionPatch || 'v0',
    isLive: ISLIVE,
    logLevel: 3,
    trackingSessionEvents: true,
    trackingOptions: { idfv: true, appSetId: true, adid: true },
  })
  analytics.setUserId(userId)
  crashReports.setUserId(userId)
  crashReports.setAttributes({ deviceName, versionCP: deviceVersionPatch })
}

/** In ms. By then the home tab has sent its first requests. */
const NEWS_AFTER = 3000

async function lookForNews(): Promise<void> {
  await sleep(NEWS_AFTER)
  const later = await import('./comeBack')
  await later.lookForNews()
}

/** Runs once, right after the first draw. `watchNetwork` starts to follow the connection. */
export function initApp(watchNetwork: () => void): Promise<void> {
  // Sign-out deletes the device's record. Without it, later log lines wouldn't say where they come from.
  onSignOut('device', storeDevice)
  onSignOut('chat', async () => (await import('@/features/support/signOut')).leaveChat())
  const steps: Step[] = [
    {
      name: 'logger',
      run: () => configure({ appName: APPNAME, version: getVersion(), environment: getEnvironment() }),
    },
    { name: 'metrics', run: () => startMetric(settings.METRIC_HOSTS.split(',')) },
    { name: 'install referrer', run: getInstallReferrerInfo, goesAlong: true },
    { name: 'language', run: () => setI18nConfig(getItem(CONST_STORAGE.CURRENT_LANGUAGE) ?? undefined) },
    { name: 'old password', run: clearKeyData },
    { name: 'analytics', run: () => analytics.setCollectionEnabled(true) },
    { name: 'keys', run: initSData },
    { name: 'device', run: storeDevice },
    { name: 'reports', run: initExceptionHandlerForApp },
    { name: 'network', run: watchNetwork },
    { name: 'clock', run: getDeltaTime, goesAlong: true },
    {
      name: 'boot time',
      run: () => eventsTracker.track('app_boot', { duration: Math.round(appState.uptime()) }),
    },
    { name: 'news', run: lookForNews, goesAlong: true },
  ]
  return runSteps(steps)
}
