import { useCallback, useEffect, useState } from 'react'
import { permission } from '@/device/permission'
import { settingNotifi, thisPhone } from '@/features/notifications/requests/notifications'
import { useAppDispatch } from '@/features/store'
import { useWatched } from '@/features/useWatched'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'
import { openSettings } from '@/foundation/utils/openSettings'
import { queries } from '@/network/graphql'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'

/** The notification centre reminds customers only as long as this isn't stored. */
const IS_ALLOWED = '2308'

const readPermission = async () =>
  (await permission.checkStatusNotifi().catch(() => undefined)) === permission.RESULTS.GRANTED

type Setting = {
  getStateSettingNotify?: { dataStateSetting?: { settingValue?: boolean | null }[] | null } | null
}

/** Notifications on this phone. The phone's permission decides, and the server follows it. */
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
      setOn(isAllowed && !(isAnswered && setting === null))
      // What the phone has kept may be out of date.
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
    // A page can't open the browser's settings, but it can ask once.
    const status = await permissions.request('notifications')
    if (isOn || status !== permission.RESULTS.GRANTED) {
      await openSettings()
    }
    await look()
  }

  return { isOn, isBusy: isLoading, toggle, look }
}
