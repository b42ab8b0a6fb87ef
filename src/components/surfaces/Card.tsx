import { StyleSheet, View } from 'react-native'
import { TouchableDebounce, type TouchableDebounceProps } from '@/components/buttons/TouchableDebounce'
import { ground } from '@/foundation/theme/roles'
import { pressedOpacity, radius, shadow } from '@/foundation/theme/shape'

type CardProps = TouchableDebounceProps & {
  /**
   * For a card that can be pressed and has buttons of its own, of which one does the same. As one button it would
   * hide them from screen readers.
   */
  hasButtons?: boolean
}

const IN_PARTS = { accessible: false, accessibilityRole: undefined } as const

/** What belongs together, on a sheet of its own; its lines stand 12 apart. With `onPress` the whole card is one button. */
export function Card({ style, hasButtons, ...props }: CardProps) {
  if (!props.onPress && !props.onLongPress) return <View {...props} style={[styles.card, style]} />
  return (
    <TouchableDebounce
      activeOpacity={pressedOpacity.filled}
      {...(hasButtons && IN_PARTS)}
      {...props}
      style={[styles.card, style]}
    />
  )
}

const styles = StyleSheet.create({
  card: { ...shadow.card, gap: 12, padding: 16, borderRadius: radius.medium, backgroundColor: ground.card },
})
