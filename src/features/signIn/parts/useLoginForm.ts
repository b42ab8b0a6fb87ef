import { useEffect, useLayoutEffect, useState } from 'react'
import { followFocus } from '@/components/containers/navigation'
import { loadCustomer } from '@/features/customer/requests/customer'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { useBusy } from '@/foundation/utils/useBusy'
import { keyboard } from '@/platform/keyboard'
import { needsPassword, nextStep } from '../nextStep'
import { enterApp } from '../requests/enterApp'
import { signIn } from '../requests/signIn'
import { offerDeviceChange } from './offerDeviceChange'
import { useBiometricSignIn } from './useBiometricSignIn'
import { useFleetingText } from './useFleetingText'

const { PASSWORD_FORGOT, PASSWORD_UPDATED } = ENUM_CREDENTIAL_STAGE
const NOTHING_TYPED = 'Vui lòng nhập mật khẩu'

type Props = Pick<ScreenProps<'LoginWithProfile'>, 'navigation' | 'route'>

/** Knows how this customer can sign in, does it, and opens what comes next. */
export function useLoginForm({ navigation, route }: Props) {
  const dispatch = useAppDispatch()
  const { userInfo } = useAppSelector((state) => state.userReducer)
  const [stored] = useState(getAccessApp)
  const [stage, setStage] = useState(stored.credential_stage)
  const [password, setPassword] = useState('')
  const [isKept, setKept] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  /** The record that is shown while the app opens. A fuller one may come meanwhile, and would move the page. */
  const [entering, setEntering] = useState<typeof userInfo>()
  const { isBusy, run } = useBusy()
  const error = useFleetingText()

  // First the number that the customer has just typed: the record may load late, and be that of another number.
  const shown = route.params?.phoneNumber || userInfo.phoneNumber || stored.key || ''
  const phoneNumber = shown.replace(/\s/g, '')
  const hasPassword =
    stage !== PASSWORD_FORGOT && (route.params?.isPasswordRequired === true || needsPassword(stage))
  const { look, askForSecret, ...biometry } = useBiometricSignIn(phoneNumber)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    const { access_token, deviceToken, key } = stored
    if (access_token && deviceToken !== undefined && key === phoneNumber) void dispatch(loadCustomer())
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions always do the same
  useEffect(
    () =>
      followFocus(navigation, {
        onFocus() {
          // A code that was confirmed for a forgotten password has taken the password away.
          if (getAccessApp().credential_stage === PASSWORD_FORGOT) setStage(PASSWORD_FORGOT)
          void look()
        },
        onBlur() {
          error.clear()
          setHasFailed(false)
        },
      }),
    [navigation, look],
  )

  // The link "Quên mật khẩu?" appears once a sign-in was refused and the customer types a password. After a refused
  // sign-in by face or finger that is as soon as they begin to type.
  useLayoutEffect(() => {
    if (password && error.text && error.text !== NOTHING_TYPED) setHasFailed(true)
  }, [password, error.text])

  const openCodeScreen = (type?: 'force') =>
    navigation.navigate('OTP', { phoneNumber, ...(type && { type }) })

  async function signInWith(typed: string, isKeptForBiometry = false): Promise<void> {
    const outcome = await dispatch(signIn(phoneNumber, typed, isKeptForBiometry))
    if (!outcome.data && !outcome.error) return
    const next = nextStep(outcome)
    if (next === 'home') {
      setEntering(userInfo)
      await dispatch(enterApp({ phoneNumber }))
    } else if (next === 'code') {
      openCodeScreen()
    } else if (next === 'device') {
      keyboard.dismiss()
      offerDeviceChange(() => openCodeScreen('force'))
    } else {
      if (next === 'password') {
        setAccessApp({ update: { credential_stage: PASSWORD_UPDATED } })
        setStage(PASSWORD_UPDATED)
      }
      error.show(outcome.error?.errorReason ?? '', 5000)
    }
  }

  function onLogin(): void {
    if (hasPassword && !password) error.show(NOTHING_TYPED)
    else run(() => signInWith(hasPassword ? password : '', isKept))
  }

  const onPressBiometrics = () =>
    run(async () => {
      const secret = await askForSecret()
      if (secret !== undefined) await signInWith(secret)
    })

  return {
    phoneNumber,
    customer: entering ?? userInfo,
    hasPassword,
    field: {
      value: password,
      onChangeText: setPassword,
      onSubmitEditing: onLogin,
      msgError: error.text,
    },
    /** Whether the customer may have forgotten the password. */
    hasFailed,
    /** Whether the password shall be kept for face or finger. */
    isKept,
    toggleKept: () => setKept(!isKept),
    biometry,
    isBusy,
    onLogin,
    onPressBiometrics,
  }
}
