import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyAlert } from '@/components/dialogs/MyAlert'
import { PasswordInput } from '@/components/inputs/PasswordInput'
import { MyText } from '@/components/text/MyText'
import { biometry } from '@/device/biometry'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { translate } from '@/foundation/i18n'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { storage } from '@/foundation/storage/storage'
import { Colors } from '@/foundation/theme/colors'
import { useCustomer } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { keyboard } from '@/platform/keyboard'
import { BiometryOffer } from '../parts/BiometryOffer'
import { BottomActions } from '../parts/BottomActions'
import { PasswordRule } from '../parts/PasswordRule'
import { checkNewPassword, NO_ERRORS, PASSWORD_MAX, type PasswordErrors, TOO_LONG } from '../passwordRules'
import { enterApp } from '../requests/enterApp'
import { create_code } from '../requests/password'

/** Makes the key that a biometric sign-in needs; empty on a phone without a sensor. */
async function prepareBiometry(): Promise<string> {
  const { available, biometryType } = await biometry.isSensorAvailable()
  if (!available || !biometryType) return ''
  try {
    return (await biometry.createKeys()) ?? ''
  } catch {
    storage.setItem(CONST_STORAGE.BIOMETRY_KEY, '')
    return ''
  }
}

/** Takes the first password of an account, twice. */
export function CreatePassword({ navigation }: ScreenProps<'CreatePassword'>) {
  const dispatch = useAppDispatch()
  const { gender } = useCustomer()
  const [code, setCode] = useState('')
  const [confirmCode, setConfirmCode] = useState('')
  const [errors, setErrors] = useState(NO_ERRORS)
  const [isCreatePassCodeSuccess, setCreated] = useState(false)
  const { isBusy, run } = useBusy()
  const [isCheckBiometry, setCheckBiometry] = useState(false)
  const [biometryKey, setBiometryKey] = useState('')
  const confirmation = useRef<TextInput>(null)

  useEffect(() => {
    prepareBiometry().then(setBiometryKey, () => {})
  }, [])

  /** Refuses what makes a field too long; a pasted text is not cut, or it would be another password. */
  const typeInto = (field: keyof PasswordErrors, set: (text: string) => void) => (text: string) => {
    const isTooLong = text.length > PASSWORD_MAX
    if (!isTooLong) set(text)
    setErrors(isTooLong ? { ...errors, [field]: TOO_LONG } : NO_ERRORS)
  }

  function finish(): void {
    if (isBusy || isCreatePassCodeSuccess) return
    keyboard.dismiss()
    const found = checkNewPassword(code, confirmCode)
    if (found) {
      setErrors(found)
      return
    }
    run(create)
  }

  async function create(): Promise<void> {
    const { data, error } = await withLoader(
      dispatch(create_code(code, isCheckBiometry)),
      'Hệ thống đang tạo mật khẩu cho bạn, vui lòng đợi trong giây lát!',
    )
    if (data) setCreated(true)
    if (error) tell({ message: error.errorReason })
  }

  function goBack(): true {
    if (!isBusy && !isCreatePassCodeSuccess) navigation.goBack()
    return true
  }

  return (
    <>
      <WrapperContainerLogin onBackPress={goBack}>
        <MyText text="Tạo mật khẩu" category="h4" accessibilityRole="header" style={styles.title} />
        <View style={styles.fields}>
          <PasswordInput
            isRequired
            isShowPass
            autoFocus
            title="Mật khẩu"
            placeholder={translate('password.placeholder_password')}
            value={code}
            onChangeText={typeInto('errCode', setCode)}
            msgError={errors.errCode}
            returnKeyType="next"
            blurOnSubmit={false}
            onSubmitEditing={() => confirmation.current?.focus()}
          />
          <PasswordInput
            newRef={confirmation}
            isRequired
            isShowPass
            title="Xác nhận mật khẩu"
            placeholder={translate('password.placeholder_password_confirm')}
            value={confirmCode}
            onChangeText={typeInto('errConfirmCode', setConfirmCode)}
            msgError={errors.errConfirmCode}
            returnKeyType="done"
            onSubmitEditing={finish}
          />
        </View>
        <PasswordRule password={code} />
        {biometryKey ? (
          <BiometryOffer isChosen={isCheckBiometry} onToggle={() => setCheckBiometry(!isCheckBiometry)} />
        ) : null}
        <BottomActions>
          <ButtonWithKeyBoard text="HOÀN TẤT" isLoading={isBusy} onPress={finish} />
        </BottomActions>
      </WrapperContainerLogin>
      {isCreatePassCodeSuccess && !isBusy ? (
        <MyAlert
          show
          label="Tạo mật khẩu thành công"
          // Only the button leads on.
          closeOnTouchOutside={false}
          imageUri="ic_success"
          imageWidth={40}
          imageHeight={40}
          renderText={
            <View style={styles.success}>
              <MyText text="Tạo mật khẩu thành công" category="h6" style={styles.successTitle} />
              <MyText
                text={`${gender} đã tạo mật khẩu thành công, ấn TIẾP TỤC để đăng nhập`}
                category="body.2"
                style={styles.successText}
              />
            </View>
          }
          onlyConfirm
          confirmText="TIẾP TỤC"
          onConfirmPressed={() => run(() => dispatch(enterApp()))}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: 8, fontWeight: '700', color: Colors.NEUTRALS_100, textAlign: 'center' },
  fields: { marginTop: 16, gap: 8 },
  success: { marginTop: 12, gap: 4 },
  successTitle: { color: Colors.NEUTRALS_100 },
  successText: { color: Colors.NEUTRALS_400, lineHeight: 20 },
})
