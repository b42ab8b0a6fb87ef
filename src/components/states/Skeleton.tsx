import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { pulsing, sweeping } from '@/foundation/theme/loops'
import { radius } from '@/foundation/theme/shape'
import { MotionView } from '@/platform/motion'

type SkeletonProps = {
  /** "wave" for pictures; anything else pulses. */
  type?: string
  /** How long the pulse takes in one direction, or the wave for one sweep, in ms. */
  duration?: number
  /** The size and the corners of what is to come. */
  style?: StyleProp<ViewStyle>
}

/** Stands in for one block of a page while it loads. Whole screens show the loading ring. */
export const Skeleton = ({ type, duration = 800, style }: SkeletonProps) =>
  type === 'wave' ? (
    <MotionView style={[styles.block, style, styles.still]}>
      <MotionView style={[styles.band, sweeping(duration)]} />
    </MotionView>
  ) : (
    <MotionView style={[styles.block, style, pulsing(duration)]} />
  )

const styles = StyleSheet.create({
  block: { width: 240, height: 100, borderRadius: radius.small, backgroundColor: 'rgba(191, 191, 191, 1)' },
  still: { overflow: 'hidden', backgroundColor: 'rgba(191, 191, 191, 0.3)' },
  band: { width: '100%', height: '100%', backgroundColor: 'rgba(191, 191, 191, 0.15)' },
})
