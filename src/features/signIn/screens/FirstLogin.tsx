import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { ConditionsTerm } from '@/components/consent/ConditionsTerm'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { Input } from '@/components/inputs/Input'
import { biometry } from '@/device/biometry'
import { loadCustomer } from '@/features/account/requests/customer'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { actionCloseModal } from '@/foundation/store/updateAppReducer'
import { debounce } from '@/foundation/utils/debounce'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'
import { appState } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { BottomActions } from '../parts/BottomActions'
import { caretAfter, changePhone, isValidatePhone, numberOf } from '../phoneField'
import { ON_OTHER_DEVICE, offerDeviceChange, PASSWORD_NEEDED } from '../refusals'
import { enterApp } from '../requests/flows'
import { claimNumber, get_oauth_tokenV2, resetLogin } from '../requests/tokens'

/** Asks for the phone number, and finds out how it may sign in. Opened for a forgotten password it only asks. */
export function FirstLogin({ navigation, route }: ScreenProps<'FirstLogin'>) {
  const { type, phone } = route.params ?? {}
  const isForgot = type === 'forgot'
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { isFetching, isSuccess, isError, msgError } = useAppSelector((state) => state.loginReducer)

  const [text, setText] = useState('')
  /** Only until the field has taken it over: the caret is the customer's. */
  const [caret, setCaret] = useState<{ start: number }>()
  const [error, setError] = useState('')
  const [isAgree, setAgree] = useState(true)
  /** From the press to the next screen. */
  const [isAsking, setAsking] = useState(false)
  const number = numberOf(text)

  const [ask] = useState(() => debounce((asked: string) => void dispatch(get_oauth_tokenV2(asked)), 300))
  useEffect(() => ask.stop, [ask])

  // In a browser the next screen would else come over the network, and open as a blank page.
  useEffect(() => void import('./OTP').catch(() => {}), [])

  useEffect(() => {
    if (!store.getState().updateAppReducer.showModalUpdate) return
    keyboard.dismiss()
    dispatch(actionCloseModal())
  }, [dispatch, store])

  useFocusEffect(
    useCallback(() => {
      setError('')
      setAsking(false)
      if (isForgot) setText('')
      // What came of an earlier number must not lead anywhere again.
      dispatch(resetLogin())
    }, [dispatch, isForgot]),
  )

  function change(entered: string): void {
    // The next screen is about to open.
    if (isSuccess) return
    const shown = changePhone(text, entered)
    if (isAsking && shown !== text) {
      // The answer can take a minute, and would be about a number that no longer stands there.
      ask.stop()
      setAsking(false)
      dispatch(resetLogin())
    }
    setText(shown)
    if (shown !== entered) setCaret({ start: caretAfter(text, entered, shown) })
    setError('')
  }

  function onPressGetOTP(): void {
    // The keyboard's key still works meanwhile, and would ask again behind the next screen.
    if (isFetching || isSuccess) return
    const wrong = isValidatePhone(number)
    setError(wrong)
    if (wrong) return
    if (!isForgot) {
      setAsking(true)
      ask(number)
    } else if (number === phone) {
      navigation.navigate('OTP', { type: 'forgot', phoneNumber: number })
    } else {
      setError('Số điện thoại đã nhập chưa trùng khớp')
    }
  }

  function changeDevice(): void {
    claimNumber(number)
    void biometry.forget()
    navigation.navigate('OTP', { type: 'force', phoneNumber: number })
  }

  function goOn(): void {
    if (getAccessApp().credential_stage !== ENUM_CREDENTIAL_STAGE.OTP_UPDATED) {
      navigation.navigate('OTP', { phoneNumber: number })
      return
    }
    void dispatch(loadCustomer())
    dispatch(enterApp(number))
  }

  function explain(): void {
    setAsking(false)
    if (msgError === PASSWORD_NEEDED) {
      setAccessApp({ update: { credential_stage: ENUM_CREDENTIAL_STAGE.PASSWORD_UPDATED } })
      navigation.navigate('LoginWithProfile', { phoneNumber: number, isPasswordRequired: true })
    } else if (msgError === ON_OTHER_DEVICE) {
      offerDeviceChange(changeDevice)
    } else {
      setError(msgError)
    }
  }

  useDidUpdateEffect(() => {
    // The next screen signs in through the same slice while this one lies under it.
    if (isFetching || !navigation.isFocused()) return
    if (isSuccess) goOn()
    else if (isError) explain()
  }, [isFetching, isSuccess, isError, msgError])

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
          maxLength={12}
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
        <ButtonWithKeyBoard isLoading={isAsking} isDisabled={!isAgree} onPress={onPressGetOTP} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({ form: { marginTop: 48, gap: 24 } })
