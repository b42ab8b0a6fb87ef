import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

/** What a sign-in screen ends with: it lies at the lower edge, and on the keyboard while that is open. */
export function BottomActions({ children }: { children: ReactNode }) {
  const { bottom } = useInsets()
  // The keyboard covers what the edge keeps free.
  const paddingBottom = useKeyboardShown() ? SCREEN_MARGIN : Math.max(bottom, SCREEN_MARGIN)
  return <View style={[styles.area, { paddingBottom }]}>{children}</View>
}

const styles = StyleSheet.create({ area: { marginTop: 'auto', paddingTop: 12, gap: 8 } })
