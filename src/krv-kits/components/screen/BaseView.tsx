import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { useInsets } from '@/foundation/theme/useInsets'

export type BaseViewProps = Omit<ViewProps, 'style'> & {
  containerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The root of a screen. It keeps clear of the notch and of the home indicator. */
export const BaseView = memo(function BaseView({ containerStyle, ...view }: BaseViewProps) {
  const { top, right, bottom, left } = useInsets()
  const room = { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }
  return <View {...view} style={[styles.view, room, containerStyle]} />
})

const styles = StyleSheet.create({ view: { flex: 1, width: '100%', height: '100%' } })
