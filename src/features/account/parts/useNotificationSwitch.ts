import { useCallback, useState } from 'react'
import { permission } from '@/device/permission'
import { getSettingNotifi, settingNotifi } from '@/features/notifications/requests/notifications'
import { useAppDispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { toast } from '@/foundation/overlays/toast'
import { storage } from '@/foundation/storage/storage'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'

/** The notification centre reminds customers only as long as this isn't stored. */
const IS_ALLOWED = '2308'

const readStatus = () => permission.checkStatusNotifi().catch(() => undefined)

/** Notifications on this phone. The phone's permission decides, and the server follows it. */
export function useNotificationSwitch() {
  const dispatch = useAppDispatch()
  const [isOn, setOn] = useState(true)
  const [isBusy, setBusy] = useState(false)

  const look = useCallback(async () => {
    const status = await readStatus()
    const isAllowed = status === permission.RESULTS.GRANTED
    if (isAllowed) storage.setItem(CONST_STORAGE.IS_CHECK_SHOW_POPUP, IS_ALLOWED)
    setBusy(true)
    const { data } = await dispatch(getSettingNotifi())
    setBusy(false)
    setOn(data === null ? false : isAllowed)
    if (typeof data === 'boolean' && data !== isAllowed) void dispatch(settingNotifi(isAllowed))
  }, [dispatch])

  async function toggle(): Promise<void> {
    if (deviceInfo.os !== 'web') {
      await permission.OPEN_SETTINGS()
      return
    }
    // A page can't open the browser's settings, but it can ask once.
    const status = await permissions.request('notifications')
    if (isOn || status !== permission.RESULTS.GRANTED) {
      toast.show({ type: 'copy', text1: 'Vui lòng thay đổi quyền thông báo trong cài đặt của trình duyệt.' })
    }
    await look()
  }

  return { isOn, isBusy, toggle, look }
}
