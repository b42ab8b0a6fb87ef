import { memo, use } from 'react'
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { BottomBar, IsInBar } from './BottomBar'

type BottomActionButtonProps = {
  text?: string
  onPress?: () => void
  /** Ignores presses and keeps its look. */
  disabled?: boolean
  /** Shows a spinner in place of the text, and takes no second press. */
  isLoading?: boolean
  /** Style of the bar that the button brings along when it stands outside a container's `bottom`. */
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The one wide button at the bottom of a screen. Outside a container's `bottom` it brings a bar of its own. */
export const BottomActionButton = memo(function BottomActionButton(props: BottomActionButtonProps) {
  const { text = '', onPress, disabled, isLoading, containerStyle, textStyle } = props
  const isInBar = use(IsInBar)
  const button = (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-busy={isLoading}
      activeOpacity={pressedOpacity.filled}
      disabled={disabled || isLoading}
      onPress={() => onPress?.()}
      style={styles.button}
    >
      {isLoading ? (
        <ActivityIndicator size="small" color={Colors.YELLOW_50} />
      ) : (
        <MyText text={text} category="body.1" style={[styles.label, textStyle]} />
      )}
    </TouchableOpacity>
  )
  return isInBar ? button : <BottomBar style={[styles.pinned, containerStyle]}>{button}</BottomBar>
})

const styles = StyleSheet.create({
  pinned: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.NEUTRALS_GRAY_3 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    paddingVertical: 16,
    paddingHorizontal: 16,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  label: { flexShrink: 1, color: Colors.BLACK, fontWeight: '600', lineHeight: 20, textAlign: 'center' },
})
