import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

const SIZE = 40
const REACH = 20

type Props = {
  onPress?: () => void
  /** Colour of the arrow. */
  color?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** The way back from a picture that fills the screen. */
export function ClosePreviewModalButton({
  onPress,
  color = Colors.SECONDARY_BLUE_400,
  containerStyle,
}: Props) {
  const { top } = useInsets()
  return (
    <TouchableDebounce
      accessibilityLabel="Đóng"
      activeOpacity={pressedOpacity.filled}
      hitSlop={REACH}
      onPress={onPress}
      style={[styles.disc, { top: Math.max(top, 16) }, containerStyle]}
    >
      <TouchRoom reach={REACH} />
      <Picture name="ic_left" size={24} color={color} />
    </TouchableDebounce>
  )
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    left: 20,
    zIndex: 1,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: Colors.PRIMARY,
    ...shadow.floating,
  },
})
