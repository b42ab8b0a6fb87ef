import { useEffect, useState } from 'react'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { biometry } from '@/device/biometry'
import { claimNumber } from '@/features/customer/requests/tokens'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { setAccessApp } from '@/foundation/storage/records'
import { debounce } from '@/foundation/utils/debounce'
import { nextStep } from '../nextStep'
import { caretAfter, changePhone, isValidatePhone, numberOf } from '../phoneField'
import { enterApp } from '../requests/enterApp'
import { resetLogin, signIn } from '../requests/signIn'
import { offerDeviceChange } from './offerDeviceChange'

/**
 * While the server is asked about a number, it can still be corrected. Once the next screen is about to open, nothing
 * can be typed any more.
 */
type Phase = 'typing' | 'asking' | 'leaving'

/** The phone number as it is typed. Asks the server how it may sign in, and opens the screen for that. */
export function usePhoneForm({ navigation, route }: Pick<ScreenProps<'FirstLogin'>, 'navigation' | 'route'>) {
  const { type, phone } = route.params ?? {}
  const isForgot = type === 'forgot'
  const dispatch = useAppDispatch()
  const [text, setText] = useState('')
  /** Set for one render, to move the caret. After that the customer moves it again. */
  const [caret, setCaret] = useState<{ start: number }>()
  const [error, setError] = useState('')
  const [phase, setPhase] = useState<Phase>('typing')

  const [lookUpNumber] = useState(() => debounce(askServer, 300))
  useEffect(() => lookUpNumber.stop, [lookUpNumber])

  useOnFocus(
    navigation,
    () => {
      setError('')
      setPhase('typing')
      if (isForgot) setText('')
      dispatch(resetLogin())
    },
    isForgot,
  )

  function change(entered: string): void {
    if (phase === 'leaving') return
    const shown = changePhone(text, entered)
    if (phase === 'asking' && shown !== text) {
      // The answer can take a minute, and would be about a number that no longer stands there.
      lookUpNumber.stop()
      dispatch(resetLogin())
      setPhase('typing')
    }
    setText(shown)
    if (shown !== entered) setCaret({ start: caretAfter(text, entered, shown) })
    setError('')
  }

  function onPressGetOTP(): void {
    // The keyboard's key works while the button shows that it waits.
    if (phase !== 'typing') return
    const number = numberOf(text)
    const wrong = isValidatePhone(number)
    setError(wrong)
    if (wrong) return
    if (!isForgot) {
      setPhase('asking')
      lookUpNumber(number)
    } else if (number === phone) {
      navigation.navigate('OTP', { type: 'forgot', phoneNumber: number })
    } else {
      setError('Số điện thoại đã nhập chưa trùng khớp')
    }
  }

  async function askServer(number: string): Promise<void> {
    const outcome = await dispatch(signIn(number))
    // The customer has corrected the number.
    if (!outcome.data && !outcome.error) return
    const next = nextStep(outcome, true)
    setPhase(next === 'device' || next === 'refused' ? 'typing' : 'leaving')
    if (next === 'home') {
      void dispatch(enterApp({ phoneNumber: number }))
    } else if (next === 'code') {
      navigation.navigate('OTP', { phoneNumber: number })
    } else if (next === 'password') {
      setAccessApp({ update: { credential_stage: ENUM_CREDENTIAL_STAGE.PASSWORD_UPDATED } })
      navigation.navigate('LoginWithProfile', { phoneNumber: number, isPasswordRequired: true })
    } else if (next === 'device') {
      offerDeviceChange(() => changeDevice(number))
    } else {
      setError(outcome.error?.errorReason ?? '')
    }
  }

  function changeDevice(number: string): void {
    claimNumber(number)
    void biometry.forget()
    navigation.navigate('OTP', { type: 'force', phoneNumber: number })
  }

  return {
    field: {
      value: text,
      msgError: error,
      onChangeText: change,
      selection: caret,
      onSelectionChange: () => setCaret(undefined),
      onPressClearAllText: () => change(''),
      onSubmitEditing: onPressGetOTP,
    },
    isBusy: phase !== 'typing',
    onPressGetOTP,
  }
}
