import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { pressedOpacity } from '@/foundation/theme/shape'

type PressIconProps = {
  name: string
  size: number
  color: string
  /** What a screen reader says. Without it the button stands beside another one that does the same. */
  label?: string
  onPress: (event: GestureResponderEvent) => void
  /** How far the touch area reaches beyond the icon. */
  reach?: number
  style?: StyleProp<ViewStyle>
}

/** A mouse takes the focus from the field when it goes down, and with it the button that shows only then. */
const keepsFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
} as PressableProps

/** A small button in a field. The keyboard stays while it is used. */
export function PressIcon({ name, size, color, label, onPress, reach = 10, style }: PressIconProps) {
  return (
    <Pressable
      {...keepsFocus}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessible={!!label}
      aria-hidden={!label}
      focusable={!!label}
      onPress={onPress}
      // Browsers know no hit slop: the area is real room that takes none from its neighbours.
      style={({ pressed }) => [{ padding: reach, margin: -reach }, pressed && styles.pressed, style]}
    >
      <Picture name={name} size={size} color={color} />
    </Pressable>
  )
}

const styles = StyleSheet.create({ pressed: { opacity: pressedOpacity.plain } })
