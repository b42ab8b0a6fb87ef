import type { ReactNode } from 'react'
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native'
import { keyboard } from '@/platform/keyboard'

type Props = { isActive?: boolean; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** Browsers also report presses on a field here. Closing the keyboard then would take the focus from that field. */
const isOutsideFields = ({ target }: GestureResponderEvent) =>
  !(typeof target === 'object' && target !== null && 'value' in target)

/**
 * A tap that no button or field inside takes closes the keyboard. It stays the same view while it is not active: a new
 * one would build its fields anew, and they would lose what is being typed.
 */
export function DismissKeyboardArea({ isActive = true, style, children }: Props) {
  return (
    <View
      style={style}
      onStartShouldSetResponder={(event) => isActive && isOutsideFields(event)}
      onResponderRelease={keyboard.dismiss}
    >
      {children}
    </View>
  )
}
