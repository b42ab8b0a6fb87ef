import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Mixins } from '@/foundation/theme/mixins'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { radius } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'

type SkeletonProps = {
  /** "wave" for pictures; anything else pulses. */
  type?: string
  /** Of one leg of the pulse or one sweep of the wave, in ms. */
  duration?: number
  /** The size and the corners of what is to come. */
  style?: StyleProp<ViewStyle>
}

const PULSE: MotionStyle['animationName'] = {
  '0%': { opacity: 0.1 },
  '50%': { opacity: 0.5 },
  '100%': { opacity: 0.1 },
}
const band = (offset: number): ViewStyle => ({
  transform: [{ rotate: '-15deg' }, { scale: 2 }, { translateX: offset }],
})
const WAVE: MotionStyle['animationName'] = { '0%': band(0), '100%': band(Mixins.width) }

const endless = (animationName: MotionStyle['animationName'], duration: number): MotionStyle | undefined =>
  isMotionReduced()
    ? undefined
    : { animationName, animationDuration: `${duration}ms`, animationIterationCount: 'infinite' }

/** Stands in for one block of a page while it loads. Whole screens show the loading ring. */
export const Skeleton = ({ type, duration = 800, style }: SkeletonProps) =>
  type === 'wave' ? (
    <MotionView style={[styles.block, style, styles.still]}>
      <MotionView style={[styles.band, endless(WAVE, duration)]} />
    </MotionView>
  ) : (
    <MotionView style={[styles.block, styles.resting, style, endless(PULSE, 2 * duration)]} />
  )

const styles = StyleSheet.create({
  block: { width: 240, height: 100, borderRadius: radius.small, backgroundColor: 'rgba(191, 191, 191, 1)' },
  resting: { opacity: 0.3 },
  still: { overflow: 'hidden', backgroundColor: 'rgba(191, 191, 191, 0.3)' },
  band: { width: '100%', height: '100%', backgroundColor: 'rgba(191, 191, 191, 0.15)' },
})
