import type { ViewStyle } from 'react-native'
import type { MotionStyle } from '@/platform/motion/types'
import { Mixins } from './mixins'
import { isMotionReduced } from './reducedMotion'

type Frames = NonNullable<MotionStyle['animationName']>

export const PULSE_START = 0.1
const AT_REST = 0.3

const pulse = (peak: number): Frames => ({
  '0%': { opacity: PULSE_START },
  '50%': { opacity: peak },
  '100%': { opacity: PULSE_START },
})
const band = (offset: number): ViewStyle => ({
  transform: [{ rotate: '-15deg' }, { scale: 2 }, { translateX: offset }],
})

/** Made once, since a browser's page gets a style rule for each record of frames. */
const SOFT = pulse(0.5)
const FULL = pulse(1)
const SWEEP: Frames = { '0%': band(0), '100%': band(Mixins.width) }

const endless = (animationName: Frames, duration: number): MotionStyle | undefined =>
  isMotionReduced()
    ? undefined
    : { animationName, animationDuration: `${duration}ms`, animationIterationCount: 'infinite' }

/** The movement of the grey blocks that stand in for content while it loads. `duration` is that of one way, in ms. */
export const pulsing = (duration: number, isFull = false): MotionStyle =>
  endless(isFull ? FULL : SOFT, 2 * duration) ?? { opacity: AT_REST }

/** A slanting band that crosses its block, over and over. */
export const sweeping = (duration: number) => endless(SWEEP, duration)
