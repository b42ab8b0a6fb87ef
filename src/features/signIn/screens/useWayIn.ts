import type { NavigationProp } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useDispatch, useStore } from 'react-redux'
import type { AppDispatch, RootState } from '@/features/slices'
import { service } from '@/foundation/services'
import { goOnAfterCode } from '../flows'
import type { SignInRoutes } from './routes'

/** Leads a customer on whose number is proved. When that fails, `failure` has the text, and `goOn` tries again. */
export function useWayIn(phoneNumber: string, navigation: Pick<NavigationProp<SignInRoutes>, 'navigate'>) {
  const dispatch = useDispatch<AppDispatch>()
  const store = useStore<RootState>()
  const [failure, setFailure] = useState('')

  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      // On the way into the app the loader stays until this screen goes.
      service('hideLoader')()
    }
  }, [])

  async function goOn(): Promise<void> {
    // Who has left is typing another number by now.
    if (!isOpen.current) return
    service('showLoader')('Vui lòng đợi trong giây lát hệ thống đang tải dữ liệu.')
    const next = await dispatch(goOnAfterCode(phoneNumber))
    if (next === 'home') return
    service('hideLoader')()
    if (next === 'details') navigation.navigate('SuccessOTP')
    else setFailure(store.getState().userReducer.msgUpdate || 'Hệ thống tạm gián đoạn. Vui lòng thử lại.')
  }

  return { goOn, failure }
}
