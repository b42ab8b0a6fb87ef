import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { ConditionsTerm } from '@/components/consent/ConditionsTerm'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { Input } from '@/components/inputs/Input'
import { biometry } from '@/device/biometry'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppStore } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { setAccessApp } from '@/foundation/storage/records'
import { actionCloseModal } from '@/foundation/store/updateAppReducer'
import { debounce } from '@/foundation/utils/debounce'
import { appState } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { nextStep } from '../nextStep'
import { BottomActions } from '../parts/BottomActions'
import { offerDeviceChange } from '../parts/offerDeviceChange'
import { caretAfter, changePhone, isValidatePhone, numberOf } from '../phoneField'
import { enterApp } from '../requests/enterApp'
import { resetLogin, signIn } from '../requests/signIn'
import { claimNumber } from '../requests/tokens'

/**
 * While the server is asked about a number, it can still be corrected. Once the next screen is about to open, nothing
 * can be typed any more.
 */
type Phase = 'typing' | 'asking' | 'leaving'

/** Asks for the phone number, and finds out how it may sign in. Opened for a forgotten password it only asks. */
export function FirstLogin({ navigation, route }: ScreenProps<'FirstLogin'>) {
  const { type, phone } = route.params ?? {}
  const isForgot = type === 'forgot'
  const dispatch = useAppDispatch()
  const store = useAppStore()

  const [text, setText] = useState('')
  /** Set for one render, to move the caret. After that the customer moves it again. */
  const [caret, setCaret] = useState<{ start: number }>()
  const [error, setError] = useState('')
  const [isAgree, setAgree] = useState(true)
  const [phase, setPhase] = useState<Phase>('typing')

  const [ask] = useState(() => debounce(askServer, 300))
  useEffect(() => ask.stop, [ask])

  // Loaded ahead: in a browser the next screen comes over the network, and would open as a blank page.
  useEffect(() => void import('./OTP').catch(() => {}), [])

  useEffect(() => {
    if (!store.getState().updateAppReducer.showModalUpdate) return
    keyboard.dismiss()
    dispatch(actionCloseModal())
  }, [dispatch, store])

  useFocusEffect(
    useCallback(() => {
      setError('')
      setPhase('typing')
      if (isForgot) setText('')
      dispatch(resetLogin())
    }, [dispatch, isForgot]),
  )

  function change(entered: string): void {
    if (phase === 'leaving') return
    const shown = changePhone(text, entered)
    if (phase === 'asking' && shown !== text) {
      // The answer can take a minute, and would be about a number that no longer stands there.
      ask.stop()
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
      ask(number)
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

  function goBack(): boolean {
    if (isForgot) navigation.goBack()
    else appState.exit()
    return true
  }

  return (
    <WrapperContainerLogin
      title={isForgot ? 'Quên mật khẩu' : 'Đăng nhập'}
      // Phones without a back key need a way back to the password.
      isBack={isForgot}
      onBackPress={goBack}
    >
      <View style={styles.form}>
        <Input
          title={isForgot ? 'Nhập số điện thoại để nhận mã xác thực' : 'Nhập số điện thoại'}
          placeholder="Số điện thoại của bạn"
          isRequired
          autoFocus
          keyboardType="number-pad"
          returnKeyType="done"
          alwaysShowClear
          value={text}
          msgError={error}
          onChangeText={change}
          selection={caret}
          onSelectionChange={() => setCaret(undefined)}
          onPressClearAllText={() => change('')}
          onSubmitEditing={onPressGetOTP}
        />
        {isForgot ? null : (
          <ConditionsTerm isLogin isAgree={isAgree} onPressButtonAgree={() => setAgree(!isAgree)} />
        )}
      </View>
      <BottomActions>
        <ButtonWithKeyBoard isLoading={phase !== 'typing'} isDisabled={!isAgree} onPress={onPressGetOTP} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({ form: { marginTop: 48, gap: 24 } })
