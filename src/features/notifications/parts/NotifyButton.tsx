import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor, pressedOpacity, radius } from '@/foundation/theme/shape'
import type { NotifyButtonLook } from './buttons'

type NotifyButtonProps = {
  text: string
  look?: NotifyButtonLook
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

const HEIGHT = 28

/** A small button in the bubble of a notification; two fit side by side, unless their texts are too long. */
export const NotifyButton = ({ text, look = 'default', onPress, style }: NotifyButtonProps) => (
  <TouchableDebounce
    accessibilityLabel={text}
    activeOpacity={pressedOpacity.filled}
    hitSlop={hitSlopFor(HEIGHT)}
    onPress={onPress}
    style={[styles.button, buttonLooks[look], style]}
  >
    <TouchRoom reach={hitSlopFor(HEIGHT)} />
    <MyText text={text} category="overline" numberOfLines={1} style={[styles.text, textLooks[look]]} />
  </TouchableDebounce>
)

const styles = StyleSheet.create({
  button: {
    minWidth: '48%',
    maxWidth: '100%',
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.small,
  },
  text: { textTransform: 'uppercase', letterSpacing: 0, fontWeight: '600' },
})

const buttonLooks = StyleSheet.create({
  default: { backgroundColor: Colors.PRIMARY_BLUE_0366D6 },
  agree: { backgroundColor: Colors.PRIMARY },
  reject: { backgroundColor: Colors.NEUTRALS_GRAY_6 },
  outline: { borderWidth: 1, borderColor: Colors.SECONDARY_BLUE_400 },
  copy: {},
})

const textLooks = StyleSheet.create({
  default: { color: Colors.WHITE },
  agree: { color: Colors.SECONDARY_BLUE_500 },
  // White can't be read on this grey.
  reject: { color: Colors.NEUTRALS_200 },
  outline: { color: Colors.SECONDARY_BLUE_400 },
  copy: { color: Colors.HIGHLIGHT_BLUE, textDecorationLine: 'underline' },
})
