import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { keyboard } from '@/platform/keyboard'

type Props = { isActive?: boolean; style?: StyleProp<ViewStyle>; children?: ReactNode }

/**
 * A tap that nothing inside takes closes the keyboard. It stays the same view while it is not active: a new one
 * would build its fields anew, and they would lose what is being typed.
 */
export function DismissKeyboardArea({ isActive = true, style, children }: Props) {
  return (
    <View style={style} onStartShouldSetResponder={() => isActive} onResponderRelease={keyboard.dismiss}>
      {children}
    </View>
  )
}
