import { useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { followFocus } from '@/components/containers/navigation'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { PasswordInput } from '@/components/inputs/PasswordInput'
import { biometry } from '@/device/biometry'
import { loadCustomer } from '@/features/account/requests/customer'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { ENUM_CREDENTIAL_STAGE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { Picture } from '@/foundation/pictures/Picture'
import { getAccessApp, setAccessApp } from '@/foundation/storage/records'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useBusy } from '@/foundation/utils/useBusy'
import { appState } from '@/platform/appState'
import { keyboard } from '@/platform/keyboard'
import { needsPassword, nextStep } from '../nextStep'
import { BiometryOffer } from '../parts/BiometryOffer'
import { BottomActions } from '../parts/BottomActions'
import { Greeting } from '../parts/Greeting'
import { offerDeviceChange } from '../parts/offerDeviceChange'
import { UnderlinedLink } from '../parts/UnderlinedLink'
import { useBiometricSignIn } from '../parts/useBiometricSignIn'
import { useFleetingText } from '../parts/useFleetingText'
import { enterApp } from '../requests/enterApp'
import { signIn } from '../requests/signIn'
import { logout_account } from '../requests/signOut'

const { PASSWORD_FORGOT, PASSWORD_UPDATED } = ENUM_CREDENTIAL_STAGE
const WITH_BIOMETRY = 'Đăng nhập với sinh trắc học'
const NOTHING_TYPED = 'Vui lòng nhập mật khẩu'

function closeApp(): true {
  appState.exit()
  return true
}

/** Signs in a customer whose number is known: by password, by face or finger, or with one press. */
export function LoginWithProfile({ navigation, route }: ScreenProps<'LoginWithProfile'>) {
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
  const { picture, isSensorReady, hasSecret, look } = useBiometricSignIn(phoneNumber)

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

  async function signInByBiometry(): Promise<void> {
    const secret = await biometry.getSensitiveCode().catch(() => undefined)
    // The customer has changed their mind.
    if (secret === undefined) return
    if (secret) return signInWith(secret.trim())
    void look()
    tell({
      title: 'Chưa thiết lập tài khoản được phép đăng nhập với TouchID/FaceID.',
      message:
        'Sau khi đăng nhập, mở mục tài khoản - quản lý ứng dụng và chọn đăng ký vân tay/nhận dạng khuôn mặt.',
    })
  }
  const onPressBiometrics = () => run(signInByBiometry)

  // `navigate` would go back to the first sign-in screen when it lies below this one.
  const onForgotPass = () => navigation.push('FirstLogin', { type: 'forgot', phone: phoneNumber })

  function leaveAccount(): void {
    biometry.deleteSensitiveCode().catch(() => {})
    void withLoader(dispatch(logout_account(true)))
  }

  return (
    <WrapperContainerLogin isBack={false} onBackPress={closeApp}>
      <Greeting phoneNumber={phoneNumber} customer={entering ?? userInfo} hasRoom={!hasPassword} />
      {hasPassword ? (
        <View style={styles.form}>
          <PasswordInput
            isRequired
            fromSplash
            isShowPass
            autoFocus
            returnKeyType="done"
            blurOnSubmit={false}
            value={password}
            onChangeText={setPassword}
            onSubmitEditing={onLogin}
            msgError={error.text}
          />
          {!error.text && !hasSecret && isSensorReady ? (
            <BiometryOffer isChosen={isKept} onToggle={() => setKept(!isKept)} />
          ) : null}
          {hasFailed ? <UnderlinedLink text="Quên mật khẩu?" onPress={onForgotPass} /> : null}
        </View>
      ) : null}
      <BottomActions>
        {hasPassword ? (
          <View style={styles.row}>
            <ButtonWithKeyBoard
              width={hasSecret ? WIDTH - SQUARE - GAP : WIDTH}
              isLoading={isBusy}
              onPress={onLogin}
            />
            {hasSecret ? (
              <Button
                accessibilityLabel={WITH_BIOMETRY}
                activeOpacity={pressedOpacity.filled}
                isLoading={isBusy}
                onPress={onPressBiometrics}
                style={styles.square}
              >
                <Picture name={picture} size={28} color={Colors.YELLOW_50} />
              </Button>
            ) : null}
          </View>
        ) : (
          <>
            <ErrorLine isShown={!!error.text} text={error.text} gap={0} />
            <ButtonWithKeyBoard
              text={hasSecret ? WITH_BIOMETRY : 'Đăng nhập'}
              isLoading={isBusy}
              onPress={hasSecret ? onPressBiometrics : onLogin}
            />
          </>
        )}
        <UnderlinedLink text="Đăng nhập bằng số điện thoại khác" onPress={leaveAccount} />
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const WIDTH = constants.width - 2 * SCREEN_MARGIN
const SQUARE = 56
const GAP = 12

const styles = StyleSheet.create({
  form: { marginTop: 24, gap: 4 },
  row: { flexDirection: 'row', gap: GAP },
  square: { width: SQUARE, height: SQUARE, borderRadius: radius.medium, backgroundColor: Colors.PRIMARY_200 },
})
