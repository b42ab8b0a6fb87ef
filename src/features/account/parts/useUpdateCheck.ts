import { actionCodepushWithLoading, CHECKING, tellNewestVersion } from '@/device/updates/actionCodepush'
import { useAppDispatch } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getAppSettings } from '@/foundation/storage/records'
import { getVersion } from '@/foundation/utils/device'
import { checkForceUpdateVersionApp, checkVersionApp } from '../requests/appVersion'

/**
 * Looks for a newer version of the app. Where the newest one of the app store is installed already, there may still be
 * an update over the air; everybody else gets the one of the store.
 */
export function useUpdateCheck(): () => Promise<void> {
  const dispatch = useAppDispatch()
  return async () => {
    if (getAppSettings().versionApp === getVersion()) {
      await dispatch(actionCodepushWithLoading())
      return
    }
    const { data, error } = await withLoader(dispatch(checkVersionApp()), CHECKING)
    if (data?.hasNewVersion) await checkForceUpdateVersionApp()
    else if (data) tellNewestVersion()
    if (error) tell({ title: 'Đã có lỗi xảy ra', message: error.errorReason, confirmText: 'Đóng' })
  }
}
