import type { NavigationProp } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { hideAlert } from '@/foundation/overlays/store'
import { service } from '@/foundation/services'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'
import { goOnAfterCode } from '../requests/flows'
import type { SignInRoutes } from '../routes'

/**
 * Leads a customer on as soon as the number is proved. When that fails, `failure` has the text, and `goOn` tries
 * again.
 */
export function useWayIn(
  phoneNumber: string,
  navigation: Pick<NavigationProp<SignInRoutes>, 'navigate' | 'isFocused'>,
) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const isProved = useAppSelector((state) => state.OTPReducer.sendOTP.isSuccess)
  const [failure, setFailure] = useState('')

  // The proof may also come late, of a call that the customer no longer waited for.
  useDidUpdateEffect(() => {
    if (isProved && navigation.isFocused()) void goOn()
  }, [isProved])

  // On the way into the app the loader stays until this screen goes.
  useEffect(() => () => service('hideLoader')(), [])

  async function goOn(): Promise<void> {
    // The customer may have been about to leave: the question would stay over the next screen.
    hideAlert()
    service('showLoader')('Vui lòng đợi trong giây lát hệ thống đang tải dữ liệu.')
    const next = await dispatch(goOnAfterCode(phoneNumber))
    if (next === 'home') return
    service('hideLoader')()
    if (next === 'details') navigation.navigate('SuccessOTP')
    else setFailure(store.getState().userReducer.msgUpdate || 'Hệ thống tạm gián đoạn. Vui lòng thử lại.')
  }

  return { isProved, goOn, failure }
}
