import type { ComponentType } from 'react'
import type { StyleProp, ViewProps, ViewStyle } from 'react-native'

/** How far a transition is at each moment. Made by `cubicBezier`. */
export type Pace = string | object

/** The two points of the curve, as style sheets of the web take them. */
export type CubicBezier = (x1: number, y1: number, x2: number, y2: number) => Pace

/** Motion as style sheets of the web describe it. Times are texts, like "160ms". */
export type MotionStyle = ViewStyle & {
  transitionProperty?: string | string[]
  transitionDuration?: string
  transitionTimingFunction?: Pace
  /** The pace of a frame holds until the next one. */
  animationName?: Readonly<Record<string, ViewStyle & { animationTimingFunction?: Pace }>>
  animationDuration?: string
  animationIterationCount?: number | 'infinite'
}

export type MotionViewProps = Omit<ViewProps, 'style'> & { style?: StyleProp<MotionStyle> }

/** A view that moves by its style alone. Browsers do that themselves; phones need a library. */
export type MotionView = ComponentType<MotionViewProps>
