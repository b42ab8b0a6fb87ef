import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { WrapperContainerLogin } from '@/components/containers/WrapperContainerLogin'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { askCustomer } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { keyboard } from '@/platform/keyboard'
import { BottomActions } from '../parts/BottomActions'
import { enterApp } from '../requests/enterApp'

/** Offers a new customer a password for the next sign-ins. */
export function IntroducePassword({ navigation }: ScreenProps<'IntroducePassword'>) {
  const dispatch = useAppDispatch()
  const { userInfo } = useAppSelector((state) => state.userReducer)
  const { fullName } = userInfo
  const { gender } = useCustomer()
  // A greeting that changes while it is read would startle.
  const [greeting] = useState(() =>
    typeof userInfo.gender === 'number' && fullName ? `Xin chào ${gender}` : 'Xin chào anh/chị',
  )

  const later = () => void dispatch(enterApp())

  function askToSkip(): true {
    askCustomer({
      message: 'Anh/chị chắc chắn bỏ qua việc tạo mật khẩu tài khoản?',
      confirmText: 'Để sau',
      cancelText: 'Hủy',
      onConfirmPressed: later,
    })
    return true
  }

  function create(): void {
    keyboard.dismiss()
    navigation.navigate('CreatePassword')
  }

  return (
    <WrapperContainerLogin isBack={false} onBackPress={askToSkip}>
      <View style={styles.page}>
        <View style={styles.picture}>
          <Picture name="ic_light_lock" size={48} color={Colors.YELLOW_100} />
        </View>
        <MyText text={greeting} category="h3" accessibilityRole="header" style={styles.greeting} />
        {fullName ? <MyText text={fullName} category="h5" numberOfLines={2} style={styles.name} /> : null}
        <MyText
          text={`${gender} vui lòng tạo mật khẩu đăng nhập để có trải nghiệm tốt hơn`}
          category="h7"
          style={styles.text}
        />
      </View>
      <BottomActions>
        <View style={styles.row}>
          <VudiverButton
            text="TẠO MẬT KHẨU"
            containerStyle={styles.button}
            textStyle={styles.create}
            onPress={create}
          />
          <VudiverButton
            text="ĐỂ SAU"
            type="secondary"
            containerStyle={styles.button}
            textStyle={styles.later}
            onPress={later}
          />
        </View>
      </BottomActions>
    </WrapperContainerLogin>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: {
    width: 112,
    height: 112,
    marginBottom: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.YELLOW_900,
  },
  // The named style is too large for a form of address on one line.
  greeting: {
    fontSize: 34,
    letterSpacing: 0.3,
    lineHeight: 44,
    fontWeight: '700',
    color: Colors.NEUTRALS_100,
    textAlign: 'center',
  },
  name: { marginTop: 4, lineHeight: 30, color: Colors.NEUTRALS_200, textAlign: 'center' },
  text: {
    maxWidth: 300,
    marginTop: 12,
    fontSize: 16,
    lineHeight: 23,
    color: Colors.NEUTRALS_400,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, height: 56, borderRadius: radius.medium },
  create: { color: Colors.YELLOW_50, fontWeight: '600' },
  later: { color: Colors.YELLOW_100, fontWeight: '600' },
})
