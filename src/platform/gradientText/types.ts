import type { ComponentType } from 'react'
import type { TextProps } from 'react-native'

export type GradientTextProps = TextProps & {
  /** From the left edge to the right. */
  colors: readonly [string, string, ...string[]]
}

/** A text whose letters are filled with a gradient. */
export type GradientText = ComponentType<GradientTextProps>
