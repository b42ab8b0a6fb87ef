/** Signs the customer out and leaves nothing of them behind. */

import { biometry } from '@/device/biometry'
import { unSubscribeNotify } from '@/features/customer/requests/pushSubscription'
import { call } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { API_CONST } from '@/foundation/constants/api'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { LoggerWSError, LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { tell } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { setAccessApp } from '@/foundation/storage/records'
import { storage } from '@/foundation/storage/storage'
import { getInfoUser } from '@/foundation/utils/customer'
import { getIntervalIdExpiredTime, setIntervalIdExpiredTime } from '@/foundation/utils/timers'
import { hasLeftPhone, STATUS_CODE_EXPRIED, STATUS_CODE_UNKNOW } from '@/network/errors'
import { formatErrorCdp, TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { mutations } from '@/network/graphql'
import { resetClientStore } from '@/network/graphqlBase'
// biome-ignore lint/style/noRestrictedImports: ends the session itself
import { currentSession } from '@/network/session'
import { push } from '@/platform/push'
import { runSignOutSteps, runStep } from '../sessionSteps'

const TOKENS = ['access_token', 'expires_in', 'refresh_token'] as const
/** With these gone, the phone no longer belongs to the account. */
const BINDING = [...TOKENS, 'credential_stage', 'deviceToken'] as const

/** Items that stay: they describe the phone or how it is used, and not the customer. */
const KEPT = [
  CONST_STORAGE.IS_SEEN_WELCOME,
  CONST_STORAGE.ISFIRSTTIME,
  CONST_STORAGE.INTERVALID_GET_OTP_IDENTIFIER,
  CONST_STORAGE.ACCESS_APP,
  CONST_STORAGE.SET_TOUR_GUIDE,
  CONST_STORAGE.IS_FIRST_TIME_SHOW_TOOLTIP,
  CONST_STORAGE.AUTO_ACCEPT_POINT,
  CONST_STORAGE.IS_CHECK_SHOW_POPUP,
  CONST_STORAGE.BIOMETRIC_PASSWORD,
  CONST_STORAGE.BIOMETRIC_PHONE,
  CONST_STORAGE.BIOMETRY_KEY,
]

type Release = { isSuccess: boolean; msg: string }

const REFUSED: Release = { isSuccess: false, msg: 'Lỗi khi không xác định khi gọi api logout!!!!!' }

/** Releases this phone from the account. An account that has left the phone already counts as released. */
export const logoutDevice = (): AppThunk<Promise<Release>> => async (dispatch) => {
  const notificationSession = storage.getItem(CONST_STORAGE.SESSION_TOKEN_NOTIFICATION) ?? ''
  const { data, error } = await dispatch(
    call({
      document: mutations.unleaseDevice,
      variables: { notificationSession },
      uri: API_CONST.API_REQUEST_GRAPHQL_CDP,
      // `showRefusal` finds the text for the customer.
      text: ({ errorReason }) => errorReason,
    }),
  )
  if (!error) return data === 'UNLEASED' ? { isSuccess: true, msg: '' } : REFUSED
  const { code, errorReason: msg } = error
  if (code === STATUS_CODE_EXPRIED) {
    setAccessApp({ keyRemove: BINDING })
    return { isSuccess: true, msg }
  }
  if (hasLeftPhone(msg)) return { isSuccess: true, msg }
  if (msg.includes('error.security.device.stage.unauthorized')) return { isSuccess: true, msg: '' }
  return { ...REFUSED, msg: msg || REFUSED.msg }
}

function showRefusal(reason: string): void {
  const { gender } = getInfoUser()
  const text = `Hệ thống tạm gián đoạn xảy ra khi ${gender} muốn đăng xuất khỏi ứng dụng. Vui lòng thử lại sau ít phút.`
  const message = formatErrorCdp(STATUS_CODE_UNKNOW, reason, text)
  // The sheet that asked for the sign-out is still closing.
  setTimeout(() => tell({ message }), 200)
}

async function leavePushService(): Promise<void> {
  if (!push.isRegistered()) return
  await push.unregister()
  await push.deleteToken()
}

async function stopTillCountdown(): Promise<void> {
  const handle = await getIntervalIdExpiredTime()
  if (handle === '-1') return
  clearInterval(Number(handle))
  await setIntervalIdExpiredTime('-1')
}

/**
 * Takes everything of the customer from the phone but the given items. From here on the customer is out, whatever
 * fails.
 */
const forgetCustomer =
  (kept: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void unSubscribeNotify()
    // Begins a new session: answers that are still on their way would otherwise store again what is deleted now.
    void resetClientStore()
    // `logoutDevice` may have found the sign-in ended already. The customer needs no dialog about it any more.
    service('showModal')({ show: false })
    storage.deleteAllKeys(kept)
    storage.setSItem(CONST_STORAGE.SUBCRIBER_USER, '')
    await Promise.all([
      runSignOutSteps(),
      runStep('push', leavePushService),
      runStep('till countdown', stopTillCountdown),
    ])
    dispatch({ type: 'RESET_ALL' })
  }

const signOut =
  (isLocalOnly: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (isLocalOnly) {
      setAccessApp({ keyRemove: [...BINDING, 'key'] })
    } else {
      const session = currentSession()
      const { isSuccess, msg } = await dispatch(logoutDevice())
      // Another sign-out was faster, and the next customer may be signing in by now.
      if (session !== currentSession()) return true
      if (!isSuccess) {
        showRefusal(msg)
        return false
      }
      setAccessApp({ keyRemove: TOKENS })
    }
    LoggerWSInfo('VUDIVER_GRAPHQL_LOGOUT with', isLocalOnly)
    await dispatch(forgetCustomer(isLocalOnly ? KEPT : [...KEPT, CONST_STORAGE.USER_INFO]))
    return true
  }

/**
 * Gives whether the customer is signed out. The customer's own sign-out releases the phone first, and stops with an
 * alert when the service refuses; the number stays for the next sign-in. With `isLocalOnly` the account is lost to
 * this phone: nothing is asked, and nothing stays.
 */
export const logout_account =
  (isLocalOnly = false): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      return await dispatch(signOut(isLocalOnly))
    } catch (error) {
      LoggerWSError('VUDIVER_GRAPHQL_LOGOUT_ERROR', isLocalOnly, reasonOf(error))
      tell({ message: TXT_ERROR_SYSTEM(getInfoUser().gender) })
      return false
    }
  }

/** The account exists no more. The phone is left as if the app had just been installed. */
export const leaveDeletedAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Otherwise the next customer of this phone would be offered the stored password.
  await runStep('biometry', biometry.forget)
  await dispatch(forgetCustomer([]))
}
