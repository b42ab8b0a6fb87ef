import type { NavigationProp } from '@react-navigation/native'
import { useState } from 'react'
import { useAppDispatch } from '@/features/store'
import { hideAlert } from '@/foundation/overlays/store'
import { withLoader } from '@/foundation/overlays/withLoader'
import { goOnAfterCode } from '../requests/enterApp'
import type { SignInRoutes } from '../routes'

/**
 * `goOn` opens the app or the next screen once the number is proved. When it fails, `failure` has the text, and `goOn`
 * tries again.
 */
export function useWayIn(phoneNumber: string, navigation: Pick<NavigationProp<SignInRoutes>, 'navigate'>) {
  const dispatch = useAppDispatch()
  const [isProved, setProved] = useState(false)
  const [failure, setFailure] = useState('')

  async function goOn(): Promise<void> {
    setProved(true)
    // The customer may have been about to leave: the question would stay over the next screen.
    hideAlert()
    const { data, error } = await withLoader(
      dispatch(goOnAfterCode(phoneNumber)),
      'Vui lòng đợi trong giây lát hệ thống đang tải dữ liệu.',
    )
    if (data === 'details') navigation.navigate('SuccessOTP')
    else if (error) setFailure(error.errorReason)
  }

  return { isProved, goOn, failure }
}
