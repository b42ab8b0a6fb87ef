import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'

type PressIconProps = {
  name: PictureName
  size: number
  color: string
  /** What a screen reader says. Left out where another button beside this one does the same. */
  label?: string
  onPress: (event: GestureResponderEvent) => void
  /** How far the touch area reaches beyond the icon; as far as a thumb needs when absent. */
  reach?: number
  /** False for a button that vanishes with the focus of its field: the tabulator would lose the focus there. */
  isTabStop?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * When a mouse button goes down, the field would lose the focus. This button may show only with the focus, and would be
 * gone before the click.
 */
const keepsFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
} as PressableProps

/** A small button in a field. The keyboard stays while it is used. */
export function PressIcon({ name, size, color, label, onPress, style, ...props }: PressIconProps) {
  const { reach = hitSlopFor(size), isTabStop = !!label } = props
  return (
    <Pressable
      {...keepsFocus}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessible={!!label}
      aria-hidden={!label}
      tabIndex={isTabStop ? 0 : -1}
      onPress={onPress}
      // Browsers know no `hitSlop`. There the padding takes the touches, and the negative margin keeps the neighbours
      // in place.
      style={({ pressed }) => [{ padding: reach, margin: -reach }, pressed && styles.pressed, style]}
    >
      <Picture name={name} size={size} color={color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({ pressed: { opacity: pressedOpacity.plain } })
