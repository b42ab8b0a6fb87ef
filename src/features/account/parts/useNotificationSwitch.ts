import { useCallback, useEffect, useState } from 'react'
import { permission } from '@/device/permission'
import { settingNotifi, thisPhone } from '@/features/notifications/requests/notifications'
import { useWatched } from '@/features/request/useWatched'
import { useAppDispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { openSettings } from '@/foundation/utils/openSettings'
import { queries } from '@/network/graphql'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'

/**
 * Stored once notifications are allowed, in place of the note that the customer was reminded to allow them. So the
 * notification centre reminds them again if they forbid notifications later.
 */
const IS_ALLOWED = '2308'

const readPermission = async () =>
  (await permission.checkStatusNotifi().catch(() => undefined)) === permission.RESULTS.GRANTED

type Setting = {
  getStateSettingNotify?: { dataStateSetting?: { settingValue?: boolean | null }[] | null } | null
}

/**
 * The switch for notifications on this phone. It shows the phone's permission, and tells the server when that changes.
 */
export function useNotificationSwitch() {
  const dispatch = useAppDispatch()
  const [isOn, setOn] = useState(true)
  const { data, isLoading, hasFailed, refetch } = useWatched<Setting>(queries.getSettingNotifi, thisPhone)
  const isAnswered = !!data && !hasFailed
  const setting = data?.getStateSettingNotify?.dataStateSetting?.[0]?.settingValue ?? null

  useEffect(() => {
    if (isLoading && !isAnswered) return
    let isNewest = true
    void readPermission().then((isAllowed) => {
      if (!isNewest) return
      // Off also when the server answers that it has no setting for this phone.
      setOn(isAllowed && !(isAnswered && setting === null))
      // While the setting loads, this is the one from last time, which may be out of date.
      if (isLoading || !isAnswered || setting === null || setting === isAllowed) return
      void dispatch(settingNotifi(isAllowed))
    })
    return () => {
      isNewest = false
    }
  }, [dispatch, isLoading, isAnswered, setting])

  const look = useCallback(async () => {
    if (await readPermission()) storage.setItem(CONST_STORAGE.IS_CHECK_SHOW_POPUP, IS_ALLOWED)
    if (!isLoading) refetch()
  }, [refetch, isLoading])

  async function toggle(): Promise<void> {
    if (deviceInfo.os !== 'web') {
      await openSettings()
      return
    }
    // A web page can't open the browser's settings, but it can ask for the permission once.
    const status = await permissions.request('notifications')
    if (isOn || status !== permission.RESULTS.GRANTED) {
      await openSettings()
    }
    await look()
  }

  return { isOn, isBusy: isLoading, toggle, look }
}
