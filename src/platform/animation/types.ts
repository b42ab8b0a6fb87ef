import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type AnimationProps = {
  /** A Lottie document. What its `still` draws, as SVG, stands in for it until a browser can play it. */
  source: object & { still?: string }
  /** Without a size the animation fills its parent. */
  style?: StyleProp<ViewStyle>
  /** True unless told otherwise. */
  loop?: boolean
  /** After the last frame of an animation that doesn't loop. */
  onFinish?: () => void
}

/** Plays from the moment it is shown. Decoration: screen readers pass it over. */
export type AnimationView = ComponentType<AnimationProps>

/**
 * Loads the player of animations ahead, in browsers, where it comes later than the app. The first animation then starts
 * at once.
 */
export type PrepareAnimations = () => void
