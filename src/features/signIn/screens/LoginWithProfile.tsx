import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ButtonWithKeyBoard } from '@/components/buttons/ButtonWithKeyBoard'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { ErrorLine } from '@/components/inputs/ErrorLine'
import { PasswordInput } from '@/components/inputs/PasswordInput'
import { biometry } from '@/device/biometry'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { withLoader } from '@/foundation/overlays/withLoader'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { appState } from '@/platform/appState'
import { BiometryOffer } from '../parts/BiometryOffer'
import { BottomActions } from '../parts/BottomActions'
import { Greeting } from '../parts/Greeting'
import { UnderlinedLink } from '../parts/UnderlinedLink'
import { useLoginForm } from '../parts/useLoginForm'
import { logout_account } from '../requests/signOut'

const WITH_BIOMETRY = 'Đăng nhập với sinh trắc học'

function closeApp(): true {
  appState.exit()
  return true
}

/** Signs in a customer whose number is known: by password, by face or finger, or with one press. */
export function LoginWithProfile({ navigation, route }: ScreenProps<'LoginWithProfile'>) {
  const dispatch = useAppDispatch()
  const form = useLoginForm({ navigation, route })
  const { phoneNumber, hasPassword, field, isBusy, onLogin, onPressBiometrics } = form
  const { picture, isSensorReady, hasSecret } = form.biometry

  // `navigate` would go back to the first sign-in screen when it lies below this one.
  const onForgotPass = () => navigation.push('FirstLogin', { type: 'forgot', phone: phoneNumber })

  function leaveAccount(): void {
    biometry.deleteSensitiveCode().catch(() => {})
    void withLoader(dispatch(logout_account(true)))
  }

  return (
    <WrapperContainerLogin isBack={false} onBackPress={closeApp}>
      <Greeting phoneNumber={phoneNumber} customer={form.customer} hasRoom={!hasPassword} />
      {hasPassword ? (
        <View style={styles.form}>
          <PasswordInput
            isRequired
            fromSplash
            isShowPass
            autoFocus
            returnKeyType="done"
            blurOnSubmit={false}
            {...field}
          />
          {!field.msgError && !hasSecret && isSensorReady ? (
            <BiometryOffer isChosen={form.isKept} onToggle={form.toggleKept} />
          ) : null}
          {form.hasFailed ? <UnderlinedLink text="Quên mật khẩu?" onPress={onForgotPass} /> : null}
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
            <ErrorLine isShown={!!field.msgError} text={field.msgError} gap={0} />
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
