import { useCallback, useEffect, useRef } from 'react'
import { permission } from '@/device/permission'
import { useAppDispatch, useAppStore } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { askCustomer } from '@/foundation/overlays/tell'
import { storage } from '@/foundation/storage/storage'
import { getInfoUser } from '@/foundation/utils/customer'
import { goToSettings } from '@/foundation/utils/openSettings'
import { settingNotifi } from '../requests/notifications'

const SHOWN = '1'
/**
 * Kept in place of `SHOWN` while notifications are allowed. Customers who take the permission back later are reminded
 * again.
 */
const ALLOWED = '2308'
/** In ms. The customer looks at the notifications first. */
const AFTER = 1500

/** Reminds customers once that this phone shows them no notifications. Gives what begins and what ends the wait. */
export function useReminder() {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const stop = useCallback(() => clearTimeout(timer.current), [])
  useEffect(() => stop, [stop])

  const begin = useCallback(
    (status: string) => {
      stop()
      if (status === permission.RESULTS.GRANTED) {
        storage.setItem(CONST_STORAGE.IS_CHECK_SHOW_POPUP, ALLOWED)
        return
      }
      const wasShown = () =>
        storage.getItem(CONST_STORAGE.IS_CHECK_SHOW_POPUP) === SHOWN ||
        storage.getItem(CONST_STORAGE.POPUP_REMIND_PUSH_NOTIFY) === SHOWN
      if (wasShown()) return
      timer.current = setTimeout(() => {
        if (wasShown()) return
        storage.setItem(CONST_STORAGE.IS_CHECK_SHOW_POPUP, SHOWN)
        askCustomer({
          message: `Vui lòng BẬT thông báo để nhận được những ưu đãi đặc biệt và thông tin quan trọng dành riêng cho ${getInfoUser().gender}.`,
          confirmText: 'Nhận thông báo',
          onConfirmPressed: goToSettings,
          onClosePressed: () => {
            if (store.getState().notifiReducer.isAllowNotify) void dispatch(settingNotifi(false))
          },
        })
      }, AFTER)
    },
    [dispatch, store, stop],
  )
  return { begin, stop }
}
