import type { Animated } from 'react-native'
import { height, width } from '../utils/device'

/** Where a panel stands before it has come in, or after it has gone. */
type Away = { x?: number; y?: number; scale?: number; isFaded?: boolean }

const FAR = 48
const SMALL = 0.92

/** The name says the direction of the movement. Zooms move little: a panel that flies is tiring. */
const AWAY = {
  slideInUp: { y: height },
  slideInDown: { y: -height },
  slideInLeft: { x: -width },
  slideInRight: { x: width },
  fadeIn: { isFaded: true },
  fadeInUp: { y: FAR, isFaded: true },
  fadeInDown: { y: -FAR, isFaded: true },
  zoomIn: { scale: SMALL, isFaded: true },
  zoomInUp: { y: FAR, scale: SMALL, isFaded: true },
  zoomInDown: { y: -FAR, scale: SMALL, isFaded: true },
  slideOutUp: { y: -height },
  slideOutDown: { y: height },
  slideOutLeft: { x: -width },
  slideOutRight: { x: width },
  fadeOut: { isFaded: true },
  fadeOutUp: { y: -FAR, isFaded: true },
  fadeOutDown: { y: FAR, isFaded: true },
  zoomOut: { scale: SMALL, isFaded: true },
  zoomOutUp: { y: -FAR, scale: SMALL, isFaded: true },
  zoomOutDown: { y: FAR, scale: SMALL, isFaded: true },
} satisfies Record<string, Away>

export type ModalMotion = keyof typeof AWAY

/** `presence` goes from 0, away, to 1, in place. */
export function motionStyle(motion: ModalMotion, presence: Animated.Value) {
  const { x = 0, y = 0, scale = 1, isFaded }: Away = AWAY[motion] ?? AWAY.fadeIn
  const from = (start: number, end: number) =>
    presence.interpolate({ inputRange: [0, 1], outputRange: [start, end] })
  return {
    opacity: isFaded ? presence : 1,
    transform: [{ translateX: from(x, 0) }, { translateY: from(y, 0) }, { scale: from(scale, 1) }],
  }
}
