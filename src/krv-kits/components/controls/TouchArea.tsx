import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { HIT_AREA, hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'
import { useFirstPress } from '@/foundation/utils/useFirstPress'

export type TouchAreaProps = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  onPress?: () => void
  /** The drawn size. What is missing to the size of a thumb is added around it. */
  size?: number
  pressedOpacity?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Whatever of the kit can be pressed. */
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
        // Browsers know no `hitSlop`.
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
