import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

/** The buttons of a sign-in screen: at its lower edge, or on the keyboard while that is open. */
export function BottomActions({ children }: { children: ReactNode }) {
  const { bottom } = useInsets()
  // The keyboard covers the part of the screen that phones keep free at the lower edge.
  const paddingBottom = useKeyboardShown() ? SCREEN_MARGIN : Math.max(bottom, SCREEN_MARGIN)
  return <View style={[styles.area, { paddingBottom }]}>{children}</View>
}

const styles = StyleSheet.create({ area: { marginTop: 'auto', paddingTop: 12, gap: 8 } })
