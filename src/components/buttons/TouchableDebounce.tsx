import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'
import { pressedOpacity } from '@/foundation/theme/shape'
import { useFirstPress } from '@/foundation/utils/useFirstPress'

export type TouchableDebounceProps = Omit<TouchableOpacityProps, 'onPress'> & {
  onPress?: () => void
  /** In ms. Presses that follow the last one sooner are ignored. */
  debounceTime?: number
}

/** For what must not happen twice when a thumb is quick, such as opening a screen. */
export function TouchableDebounce({ onPress, debounceTime, ...rest }: TouchableDebounceProps) {
  const runFirst = useFirstPress(debounceTime)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={pressedOpacity.plain}
      {...rest}
      onPress={() => runFirst(onPress)}
    />
  )
}
