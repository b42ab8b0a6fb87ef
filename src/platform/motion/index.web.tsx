import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { MotionStyle, MotionViewProps } from './types'

type Frames = NonNullable<MotionStyle['animationName']>

/** Keyframes need a rule in the page's style sheet, one for each animation. */
const rules = new Map<Frames, ViewStyle>()

function ruleOf(frames: Frames): ViewStyle {
  const rule =
    rules.get(frames) ?? StyleSheet.create({ rule: { animationKeyframes: frames } as ViewStyle }).rule
  rules.set(frames, rule)
  return rule
}

export function MotionView({ style, ...props }: MotionViewProps) {
  const { animationName, ...look } = StyleSheet.flatten(style) ?? {}
  return <View {...props} style={[animationName && ruleOf(animationName), look]} />
}
