import type { ComponentType } from 'react'
import type { StyleProp, ViewProps, ViewStyle } from 'react-native'

/** Motion as style sheets of the web describe it. Times are texts, like "160ms". */
export type MotionStyle = ViewStyle & {
  transitionProperty?: string
  transitionDuration?: string
  animationName?: Readonly<Record<string, ViewStyle>>
  animationDuration?: string
  animationIterationCount?: number | 'infinite'
}

export type MotionViewProps = Omit<ViewProps, 'style'> & { style?: StyleProp<MotionStyle> }

/** A view that moves by its style alone. Browsers do that themselves; phones need a library. */
export type MotionView = ComponentType<MotionViewProps>
