import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ground } from '@/foundation/theme/roles'
import { pressedOpacity, radius, shadow } from '@/foundation/theme/shape'

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }

/** What belongs together, in the look of the app's own cards. */
export const Card = ({ onPress, style, children }: Props) =>
  onPress ? (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, style, pressed && { opacity: pressedOpacity.filled }]}
    >
      {children}
    </Pressable>
  ) : (
    <View style={[styles.card, style]}>{children}</View>
  )

const styles = StyleSheet.create({
  card: { ...shadow.card, gap: 8, padding: 16, borderRadius: radius.medium, backgroundColor: ground.card },
})
