import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { CubicBezier, MotionStyle, MotionViewProps } from './types'

type Frames = NonNullable<MotionStyle['animationName']>

/** [{ scale: 2 }, { translateX: 8 }] as "scale(2) translateX(8px)". */
const asText = (transform: readonly object[]) =>
  transform
    .flatMap(Object.entries)
    .map(
      ([name, by]) => `${name}(${by}${name.startsWith('translate') && typeof by === 'number' ? 'px' : ''})`,
    )
    .join(' ')

/** The library turns lists of transforms into texts, but not those in keyframes. Browsers ignore them. */
const readable = ({ transform, ...frame }: ViewStyle): ViewStyle =>
  Array.isArray(transform) ? { ...frame, transform: asText(transform) } : { ...frame, transform }

/** Keyframes need a rule in the page's style sheet, one for each animation. */
const rules = new Map<Frames, ViewStyle>()

function ruleOf(frames: Frames): ViewStyle {
  const known = rules.get(frames)
  if (known) return known
  const animationKeyframes = Object.fromEntries(
    Object.entries(frames).map(([moment, frame]) => [moment, readable(frame)]),
  )
  const { rule } = StyleSheet.create({ rule: { animationKeyframes } as ViewStyle })
  rules.set(frames, rule)
  return rule
}

export function MotionView({ style, ...props }: MotionViewProps) {
  const { animationName, ...look } = StyleSheet.flatten(style) ?? {}
  return <View {...props} style={[animationName && ruleOf(animationName), look]} />
}

export const cubicBezier: CubicBezier = (...points) => `cubic-bezier(${points})`
