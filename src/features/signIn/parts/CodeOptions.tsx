import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA } from '@/foundation/theme/shape'

type Props = {
  /** Seconds until another code can be asked for. */
  secondsLeft: number
  isShown: boolean
  onPressResend: () => void
  onPressCall: () => void
}

/** Under the code field: how long to wait for another code, and then the ways to get one. */
export function CodeOptions({ secondsLeft, isShown, onPressResend, onPressCall }: Props) {
  if (secondsLeft > 0) {
    return (
      <MyText text="Gửi lại mã xác thực trong " category="regular.callout" style={styles.text}>
        <MyText text={`${secondsLeft}s`} category="bold.callout" style={styles.seconds} />
      </MyText>
    )
  }
  if (!isShown) return null
  return (
    <View style={styles.options}>
      <TouchableDebounce accessibilityRole="link" onPress={onPressResend} style={styles.option}>
        <MyText text="Gửi lại mã xác thực" category="bold.callout" style={styles.link} />
      </TouchableDebounce>
      <TouchableDebounce accessibilityRole="link" onPress={onPressCall} style={styles.option}>
        <MyText text="Hoặc " category="regular.callout" style={styles.text}>
          <MyText text="bấm vào đây" category="bold.callout" style={styles.link} />
          <MyText
            text=" để xác thực đăng nhập. Cước phí cuộc gọi 1.000đ/phút."
            category="regular.callout"
            style={styles.text}
          />
        </MyText>
      </TouchableDebounce>
    </View>
  )
}

const styles = StyleSheet.create({
  text: { color: Colors.NEUTRALS_400, lineHeight: 24 },
  seconds: { color: Colors.NEUTRALS_100, lineHeight: 24, textDecorationLine: 'underline' },
  // The touch areas reach beyond the texts.
  options: { marginTop: -10 },
  option: { alignSelf: 'flex-start', minHeight: HIT_AREA, justifyContent: 'center' },
  link: { color: Colors.SECONDARY_BLUE, lineHeight: 24, textDecorationLine: 'underline' },
})
