import { createContext, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

/** Phones without a home indicator leave no space of their own below the buttons. */
const NO_INDICATOR = 12

/** Whether a button stands in such a bar. */
export const IsInBar = createContext(false)

type BottomBarProps = { style?: StyleProp<ViewStyle>; children: ReactNode }

/** Keeps the buttons at the bottom edge of the screen clear of the home indicator. */
export function BottomBar({ style, children }: BottomBarProps) {
  const { bottom } = useInsets()
  return (
    <View style={[styles.bar, { paddingBottom: bottom || NO_INDICATOR }, style]}>
      <IsInBar.Provider value={true}>{children}</IsInBar.Provider>
    </View>
  )
}

const styles = StyleSheet.create({ bar: { paddingHorizontal: SCREEN_MARGIN } })
