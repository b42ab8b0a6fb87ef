/** Whether there is a newer version of the app, by the back-end's record and by the phone's app store. */
import { endVersionCheck, startVersionCheck } from '@/device/updates/state/appSettingReducer'
import { call } from '@/features/request/call'
import { dispatch } from '@/features/store'
import { ENUM_STATUS_STAGE } from '@/foundation/constants/enum'
import { askCustomer } from '@/foundation/overlays/tell'
import { type AppSettings, setAppSettings } from '@/foundation/storage/records'
import { getVersion } from '@/foundation/utils/device'
import { needUpdateVersion } from '@/foundation/utils/identifiers'
import { openOutside } from '@/foundation/utils/links'
import { queries } from '@/network/graphql'
import { deviceInfo } from '@/platform/deviceInfo'
import { settings } from '@/platform/settings'
import { storeVersion } from '@/platform/storeVersion'
import { textOrFailed } from './settings'

type VersionRecord = Omit<AppSettings, 'subscriberType' | 'voipToken' | 'fcmToken'>

const isIos = deviceInfo.os === 'ios'

const versionQuery = () => ({
  document: queries.getVersionApp,
  variables: { keyName: `${isIos ? 'ios' : 'android'}-version` },
  at: 'getVersionAppVudiver.appVersion' as const,
})

/** Asks for the newest version and stores the answer. Never rejects: after a failure `versionApp` is null. */
export async function getVersionApp(): Promise<
  VersionRecord | { versionApp: null; isForceVersion?: undefined }
> {
  const { data } = await dispatch(
    call({ ...versionQuery(), read: (record: VersionRecord) => ({ ...record }) }),
  )
  if (!data) return { versionApp: null }
  setAppSettings({ update: data })
  return data
}

/** For customers who look for an update in the settings. The state holds the outcome, too. */
export const checkVersionApp = () =>
  call({
    ...versionQuery(),
    read: ({ versionApp }: VersionRecord) => ({ hasNewVersion: needUpdateVersion(getVersion(), versionApp) }),
    isBusy: (state) => state.appSettingReducer.data.isFetchingVersion,
    text: textOrFailed,
    events: {
      start: startVersionCheck,
      succeed: ({ hasNewVersion }) => endVersionCheck({ status: ENUM_STATUS_STAGE.SUCCESS, hasNewVersion }),
      fail: ({ errorReason }) =>
        endVersionCheck({
          status: ENUM_STATUS_STAGE.FAILED,
          hasNewVersion: false,
          msgGetVersion: errorReason,
        }),
    },
  })

type Offer = { version: string; store: string; url: string; isMandatory: boolean }

function offer({ version, store, url, isMandatory }: Offer): void {
  askCustomer({
    message: `Ứng dụng vừa có bản cập nhật ${version} trên ${store}. Vui lòng cập nhật phiên bản mới nhất!`,
    iconObject: { imageUri: 'ic_version', width: 50, height: 50, imageResizeMode: 'contain' },
    confirmText: isMandatory ? 'CẬP NHẬT TẠI ĐÂY!' : 'CẬP NHẬT',
    onlyConfirm: isMandatory,
    showButtonClose: !isMandatory,
    closeOnTouchOutside: false,
    onConfirmPressed: () => void openOutside(url),
  })
}

async function findUpdate(): Promise<void> {
  const { versionApp, isForceVersion } = await getVersionApp()
  const found = await storeVersion.check()
  if (found.shouldUpdate && !isIos) {
    await storeVersion.startUpdate()
  } else if (found.shouldUpdate) {
    const isMandatory = isForceVersion === true && versionApp === found.storeVersion
    offer({ version: found.storeVersion, store: 'AppStore', url: settings.IOS_STORE_URL, isMandatory })
  } else if (!isIos && versionApp && needUpdateVersion(getVersion(), versionApp)) {
    offer({ version: versionApp, store: 'CHPlay', url: settings.ANDROID_STORE_URL, isMandatory: true })
  }
}

let running: Promise<void> | undefined

/**
 * Offers a newer version, or begins to download it. The customer hears nothing when there is none, or when it fails.
 */
export function checkForceUpdateVersionApp(): Promise<void> {
  // Runs at the start and at each return to the app. Two runs at a time would show two alerts.
  running ??= findUpdate()
    .catch(() => {})
    .finally(() => {
      running = undefined
    })
  return running
}
