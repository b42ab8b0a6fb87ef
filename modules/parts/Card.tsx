import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { ground } from '@/foundation/theme/roles'
import { pressedOpacity, radius, shadow } from '@/foundation/theme/shape'

type Props = { onPress?: () => void; children: ReactNode }

/** What belongs together, in the look of the app's own cards. */
export const Card = ({ onPress, children }: Props) =>
  onPress ? (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && { opacity: pressedOpacity.filled }]}
    >
      {children}
    </Pressable>
  ) : (
    <View style={styles.card}>{children}</View>
  )

const styles = StyleSheet.create({
  card: { ...shadow.card, gap: 8, padding: 16, borderRadius: radius.medium, backgroundColor: ground.card },
})
