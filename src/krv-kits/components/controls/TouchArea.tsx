import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { HIT_AREA, hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'
import { useFirstPress } from '@/foundation/utils/useFirstPress'

export type TouchAreaProps = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  onPress?: () => void
  /** How large it is drawn. What is smaller than a thumb gets more room for touches around it. */
  size?: number
  pressedOpacity?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Everything in the kit that can be pressed is made of this. */
export function TouchArea({
  size = HIT_AREA,
  pressedOpacity: faded = pressedOpacity.plain,
  style,
  children,
  ...rest
}: TouchAreaProps) {
  const reach = hitSlopFor(size)
  return (
    <Pressable
      role="button"
      hitSlop={reach}
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: faded }]}
    >
      {reach > 0 ? (
        // Stands for the `hitSlop` in browsers, which don't know it.
        <View style={{ position: 'absolute', top: -reach, left: -reach, bottom: -reach, right: -reach }} />
      ) : null}
      {children}
    </Pressable>
  )
}

export type TouchableDebounceProps = TouchAreaProps & {
  /** In ms. Presses that follow the last one sooner are ignored. */
  debounceTime?: number
}

/** For what must not happen twice when a thumb is quick. */
export function TouchableDebounce({ onPress, debounceTime, ...rest }: TouchableDebounceProps) {
  const runFirst = useFirstPress(debounceTime)
  return <TouchArea {...rest} onPress={() => runFirst(onPress)} />
}
