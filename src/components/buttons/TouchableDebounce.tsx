import { useRef } from 'react'
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'
import { pressedOpacity } from '@/foundation/theme/shape'

export type TouchableDebounceProps = Omit<TouchableOpacityProps, 'onPress'> & {
  onPress?: () => void
  /** In ms. Presses that follow the last one sooner are ignored. */
  debounceTime?: number
}

/** For what must not happen twice when a thumb is quick, such as opening a screen. */
export function TouchableDebounce({ onPress, debounceTime = 500, ...rest }: TouchableDebounceProps) {
  const last = useRef(Number.NEGATIVE_INFINITY)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={pressedOpacity.plain}
      {...rest}
      onPress={() => {
        const now = performance.now()
        if (now - last.current < debounceTime) return
        last.current = now
        onPress?.()
      }}
    />
  )
}
