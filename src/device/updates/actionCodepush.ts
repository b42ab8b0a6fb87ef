/** Updates over the air: looked for by the app itself, and by the customer. An update runs from the next start on. */

import type { UnknownAction } from '@reduxjs/toolkit'
import { NotifierService } from '@/device/push/notifier'
import { constants } from '@/foundation/constants/app'
import { eventsTracker } from '@/foundation/logging/tracker'
import { isCovered } from '@/foundation/overlays/layers'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { service } from '@/foundation/services'
import {
  getLocalPackageCodePush,
  setLocalPackageCodePush,
  type UpdatePackage as UpdateRecord,
} from '@/foundation/storage/records'
import { getInfoUser } from '@/foundation/utils/customer'
import { getVersion } from '@/foundation/utils/device'
import { LoggerMobile } from '@/krv-sdk/metric/metricLogger'
import { sleep } from '@/krv-sdk/metric/timing'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { getNetWorkState, offlineError } from '@/network/status'
import { inTime } from '@/platform/inTime'
import { updates } from '@/platform/updates'
import { SyncStatus, type UpdatePackage } from '@/platform/updates/types'
import { actionSetMandatory, actionSetSync, type codePushState } from './state/appSettingReducer'

type Dispatch = (action: UnknownAction) => unknown
type Thunk = (
  dispatch: Dispatch,
  getState: () => { appSettingReducer: typeof codePushState },
) => Promise<void>

export const CHECKING = 'Đang kiểm tra phiên bản của ứng dụng.'

/** Milliseconds. */
const LOADER_STAYS = 200
const RESTARTS_AFTER = 200
const LONGEST_CHECK = 15_000
/** After this time the loader goes, so that the customer can use the app again. The download goes on. */
const LONGEST_LOADER = 60_000
const MINUTE = 60_000

const OPTIONS = {
  minimumBackgroundDuration: 5,
  rollbackRetryOptions: { delayInHours: 8, maxRetryAttempts: 3 },
}

const record = (update: Partial<UpdateRecord>) => void setLocalPackageCodePush({ update })

export const tellNewestVersion = () =>
  tell({
    title: 'Ứng dụng đang ở phiên bản mới nhất',
    iconObject: { imageUri: 'ic_version', width: 26, height: 26, imageResizeMode: 'cover' },
    confirmText: 'ĐỒNG Ý',
  })

async function tellFailure(): Promise<void> {
  const { isConnected } = await getNetWorkState()
  const message = isConnected === false ? offlineError().errorReason : TXT_ERROR_SYSTEM(getInfoUser().gender)
  tell({ title: 'Đã có lỗi xảy ra', message, confirmText: 'Đóng' })
}

/** For testers only: what an update is doing. */
function sendNotify(notice: { title: string; message: string }): void {
  if (constants.ISPRODUCTION || !constants.HAS_TESTER_TOOLS) return
  NotifierService.localNotification(notice).catch(() => {})
}

async function restartApp(): Promise<void> {
  updates.allowRestart()
  await sleep(RESTARTS_AFTER)
  updates.restartApp()
}

/** Keeps both checks from looking again in this run. */
function settle(dispatch: Dispatch): void {
  dispatch(actionSetSync(true))
  dispatch(actionSetMandatory(true))
}

/**
 * On any other screen a restart would lose what the customer has typed, and their place. Under a dialog or a call it
 * would end that.
 */
const isIdle = () => service('getCurrentRoute')()?.name === 'Home' && !isCovered()

/**
 * Tells whether an installed update waits for a restart. On the home tab the app restarts with it once it has waited
 * for some minutes. With `isForced` it waits for the next start instead, and this run looks for no further update.
 */
export async function checkMetaUpdateAndRestart(isForced = false, dispatch: Dispatch): Promise<boolean> {
  try {
    if (!(await updates.getUpdateMetadata('pending'))) return false
    if (isForced) settle(dispatch)
    else if (isIdle() && Math.round((Date.now() - getLocalPackageCodePush().lastUpdated) / MINUTE) > 4) {
      void restartApp()
    }
    return true
  } catch {
    return false
  }
}

/**
 * Downloads and installs an update. Gives false when the update service reports an error. `onInstalled` is given only
 * when the customer has asked for the update.
 */
async function install(found: UpdatePackage, onInstalled?: () => void): Promise<boolean> {
  const isAsked = onInstalled !== undefined
  let downloadStart = -1
  let isSound = true

  const notify = (step: string) => {
    const message = `${step} ${found.appVersion}.${found.label}`
    if (!isAsked) sendNotify({ title: '[CodePush-Log]', message })
  }
  const finish = (facts: Partial<UpdatePackage>) => {
    updates.notifyAppReady()
    record({ ...facts, isFirstTime: false, lastUpdated: Date.now() })
  }

  function onStatus(syncStatus: number): void {
    record({ syncStatus })
    if (syncStatus === SyncStatus.DOWNLOADING_PACKAGE) {
      downloadStart = Date.now()
      void LoggerMobile('DOWNLOADING_PACKAGE', found)
      notify('DOWNLOADING_PACKAGE')
    } else if (syncStatus === SyncStatus.INSTALLING_UPDATE) {
      const download_time = Date.now() - downloadStart
      if (download_time <= 0) return
      const { label, appVersion: app_version } = found
      const facts = { sync_status: 'INSTALLING_UPDATE', label, app_version, download_time }
      eventsTracker.track('app_update_code_push', facts)
      notify('INSTALLING_UPDATE')
    } else if (syncStatus === SyncStatus.UP_TO_DATE) {
      if (isAsked) finish(found)
      else updates.notifyAppReady()
    } else if (syncStatus === SyncStatus.UPDATE_INSTALLED) {
      finish(isAsked ? found : {})
      void LoggerMobile('UPDATE_INSTALLED')
      onInstalled?.()
    } else if (syncStatus === SyncStatus.UNKNOWN_ERROR) {
      void LoggerMobile('UNKNOWN_ERROR')
      isSound = false
    }
  }

  record({ appVersion: getVersion() })
  await updates.sync({
    ...OPTIONS,
    onStatus,
    onProgress: ({ receivedBytes, totalBytes }) => {
      if (receivedBytes === totalBytes) service('hideLoader')()
    },
  })
  return isSound
}

const isSettled = (getState: Parameters<Thunk>[1]) => getState().appSettingReducer.codepushData.isSync

/** The app's own check. Says nothing, and never fails. */
export const actionCodepush = (): Thunk => async (dispatch, getState) => {
  if (isSettled(getState)) return
  try {
    const installed = await updates.getUpdateMetadata('latest')
    if (installed) record({ ...installed, isFirstTime: false })
    const found = await updates.checkForUpdate()
    // An update that was taken back, because the app didn't start with it, is left to the update service, which tries
    // it again later. Deleting it here would delete the running version too, and install the faulty one again at once.
    if (found) void install(found)
    else await checkMetaUpdateAndRestart(false, dispatch)
  } catch {
    // The next return to the app asks again.
  }
}

/** The check that the customer asks for. */
export const actionCodepushWithLoading = (): Thunk => async (dispatch, getState) => {
  if (isSettled(getState)) return
  async function look(): Promise<'newest' | 'found' | 'failed'> {
    const found = await inTime(updates.checkForUpdate(), LONGEST_CHECK)
    if (found) return (await install(found, () => settle(dispatch))) ? 'found' : 'failed'
    await sleep(LOADER_STAYS)
    return 'newest'
  }
  const looked = look().catch(() => 'failed' as const)
  // A download that takes longer than the loader stays goes on, and may well succeed: no failure is told.
  const outcome = await withLoader(inTime(looked, LONGEST_LOADER), CHECKING).catch(() => 'found')
  if (outcome === 'failed') await tellFailure()
  if (outcome === 'newest' && !(await checkMetaUpdateAndRestart(true, dispatch))) tellNewestVersion()
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const checkForUpdateCodePush = (): Promise<UpdatePackage | null> =>
  updates.checkForUpdate().catch(() => null)
