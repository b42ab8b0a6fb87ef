import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyAlert } from '@/components/dialogs/MyAlert'
import { PasswordInput } from '@/components/inputs/PasswordInput'
import { MyText } from '@/components/text/MyText'
import { biometry } from '@/device/biometry'
import type { ScreenProps } from '@/features/navigation'
import type { RootState } from '@/features/slices'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { translate } from '@/foundation/i18n'
import { service } from '@/foundation/services'
import { storage } from '@/foundation/storage/storage'
import { Colors } from '@/foundation/theme/colors'
import { getInfoUser } from '@/foundation/utils/customer'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'
import { keyboard } from '@/platform/keyboard'
import { BiometryOffer } from '../parts/BiometryOffer'
import { BottomActions } from '../parts/BottomActions'
import { PasswordRule } from '../parts/PasswordRule'
import { checkNewPassword, NO_ERRORS, PASSWORD_MAX, type PasswordErrors, TOO_LONG } from '../passwordRules'
import { letIn } from '../requests/letIn'
import { create_code } from '../requests/password'

const PRESSES_APART = 500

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
  const { isFetching, isSuccess, isError, msgError } = useAppSelector(
    (state: RootState) => state.codeReducer.createCode,
  )
  const [code, setCode] = useState('')
  const [confirmCode, setConfirmCode] = useState('')
  const [errors, setErrors] = useState(NO_ERRORS)
  const [isCreatePassCodeSuccess, setCreated] = useState(false)
  /** The app opens half a second later, and nothing is to be created again meanwhile. */
  const [isEntering, setEntering] = useState(false)
  const [isCheckBiometry, setCheckBiometry] = useState(false)
  const [biometryKey, setBiometryKey] = useState('')
  const confirmation = useRef<TextInput>(null)
  const lastPress = useRef(Number.NEGATIVE_INFINITY)

  useEffect(() => {
    prepareBiometry().then(setBiometryKey, () => {})
  }, [])

  useDidUpdateEffect(() => {
    if (!isSuccess && !isError) return
    service('hideLoader')()
    if (isSuccess) setCreated(true)
    else
      service('alert')({
        show: true,
        type: 'info',
        message: msgError,
        onlyConfirm: true,
        onConfirmPressed: () => {},
      })
  }, [isSuccess, isError])

  /** Refuses what makes a field too long; a pasted text is not cut, or it would be another password. */
  const typeInto = (field: keyof PasswordErrors, set: (text: string) => void) => (text: string) => {
    const isTooLong = text.length > PASSWORD_MAX
    if (!isTooLong) set(text)
    setErrors(isTooLong ? { ...errors, [field]: TOO_LONG } : NO_ERRORS)
  }

  function finish(): void {
    const now = performance.now()
    if (now - lastPress.current < PRESSES_APART || isFetching || isCreatePassCodeSuccess) return
    lastPress.current = now
    keyboard.dismiss()
    const found = checkNewPassword(code, confirmCode)
    if (found) {
      setErrors(found)
      return
    }
    service('showLoader')('Hệ thống đang tạo mật khẩu cho bạn, vui lòng đợi trong giây lát!')
    void dispatch(create_code(code, isCheckBiometry))
  }

  function goBack(): true {
    if (!isFetching && !isCreatePassCodeSuccess) navigation.goBack()
    return true
  }

  function goOn(): void {
    setEntering(true)
    dispatch(letIn())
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
          <ButtonWithKeyBoard text="HOÀN TẤT" isLoading={isEntering} onPress={finish} />
        </BottomActions>
      </WrapperContainerLogin>
      {isCreatePassCodeSuccess && !isEntering ? (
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
                text={`${getInfoUser().gender} đã tạo mật khẩu thành công, ấn TIẾP TỤC để đăng nhập`}
                category="body.2"
                style={styles.successText}
              />
            </View>
          }
          onlyConfirm
          confirmText="TIẾP TỤC"
          onConfirmPressed={goOn}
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
