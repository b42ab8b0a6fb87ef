import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { MotionViewProps } from './types'

export function MotionView({ style, ...props }: MotionViewProps) {
  const { animationName, ...look } = StyleSheet.flatten(style) ?? {}
  return <View {...props} style={[look, { animationKeyframes: animationName } as ViewStyle]} />
}
