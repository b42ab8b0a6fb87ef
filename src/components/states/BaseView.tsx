import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useInsets } from '@/foundation/theme/useInsets'

type BaseViewProps = {
  /** A `paddingTop` here replaces the space that the view leaves for the status bar. */
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The root of a screen. Bars at the bottom reach the edge and pad themselves. */
export function BaseView({ style, containerStyle, children }: BaseViewProps) {
  const { top, left, right } = useInsets()
  return (
    <View
      style={[
        styles.view,
        { paddingTop: top, paddingLeft: left, paddingRight: right },
        style,
        containerStyle,
      ]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ view: { flex: 1, width: '100%', height: '100%' } })
