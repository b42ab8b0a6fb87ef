import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { ConditionsTerm } from '@/components/consent/ConditionsTerm'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { Input } from '@/components/inputs/Input'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppStore } from '@/features/store'
import { actionCloseModal } from '@/foundation/store/updateAppReducer'
import { appState } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { BottomActions } from '../parts/BottomActions'
import { usePhoneForm } from '../parts/usePhoneForm'

/** Asks for the phone number, and finds out how it may sign in. Opened for a forgotten password it only asks. */
export function FirstLogin({ navigation, route }: ScreenProps<'FirstLogin'>) {
  const isForgot = route.params?.type === 'forgot'
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { field, isBusy, onPressGetOTP } = usePhoneForm({ navigation, route })
  const [isAgree, setAgree] = useState(true)

  // Loaded ahead: in a browser the next screen comes over the network, and would open as a blank page.
  useEffect(() => void import('./OTP').catch(() => {}), [])

  useEffect(() => {
    if (!store.getState().updateAppReducer.showModalUpdate) return
    keyboard.dismiss()
    dispatch(actionCloseModal())
  }, [dispatch, store])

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
          {...field}
        />
        {isForgot ? null : (
          <ConditionsTerm isLogin isAgree={isAgree} onPressButtonAgree={() => setAgree(!isAgree)} />
        )}
      </View>
      <BottomActions>
        <ButtonWithKeyBoard isLoading={isBusy} isDisabled={!isAgree} onPress={onPressGetOTP} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({ form: { marginTop: 48, gap: 24 } })
