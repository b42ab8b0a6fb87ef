import { memo } from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

type BottomActionButtonProps = {
  text?: string
  onPress?: () => void
  /** Ignores presses and keeps its look. */
  disabled?: boolean
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Phones without a home indicator leave no space of their own below the button. */
const NO_INDICATOR = 12

/** A bar at the bottom edge of the screen with one wide button. */
export const BottomActionButton = memo(function BottomActionButton(props: BottomActionButtonProps) {
  const { text = '', onPress, disabled, containerStyle, textStyle } = props
  const { bottom } = useInsets()
  return (
    <View style={[styles.bar, { paddingBottom: bottom || NO_INDICATOR }, containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={pressedOpacity.filled}
        disabled={disabled}
        onPress={() => onPress?.()}
        style={styles.button}
      >
        <MyText text={text} category="body.1" style={[styles.label, textStyle]} />
      </TouchableOpacity>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.NEUTRALS_GRAY_3 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: SCREEN_MARGIN,
    paddingVertical: 16,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  label: { color: Colors.BLACK, fontWeight: '600' },
})
