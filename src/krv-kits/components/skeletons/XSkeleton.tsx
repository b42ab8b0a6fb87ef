import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PULSE_START, pulsing, sweeping } from '@/foundation/theme/loops'
import { MotionView } from '@/platform/motion'

export type SkeletonProps = {
  style?: StyleProp<ViewStyle>
  /** How long the pulse takes in one direction, in ms. */
  duration?: number
}

export type XSkeletonProps = SkeletonProps & {
  /** "wave" sends a band across the block; any other name leaves it still. */
  type?: 'normal' | 'wave' | (string & {})
}

/** One block in the place of content that loads. */
export function XSkeleton({ style, duration = 800, type = 'normal' }: XSkeletonProps) {
  if (type === 'wave') {
    return (
      <MotionView style={[styles.block, style, styles.sea]}>
        <MotionView style={[styles.band, sweeping(duration)]} />
      </MotionView>
    )
  }
  return <MotionView style={[styles.block, style, styles.start, type === 'normal' && pulsing(duration)]} />
}

/** A pulsing block of its caller's shape and colour. */
export const XSquareLoading = ({ style, duration = 1500 }: SkeletonProps) => (
  <MotionView style={[style, styles.start, pulsing(duration, true)]} />
)

const styles = StyleSheet.create({
  block: { width: 240, height: 100, borderRadius: 16, backgroundColor: 'rgba(191, 191, 191, 1)' },
  start: { opacity: PULSE_START },
  sea: { overflow: 'hidden', backgroundColor: 'rgba(191, 191, 191, 0.3)' },
  band: { width: '100%', height: '100%', backgroundColor: 'rgba(191, 191, 191, 0.15)' },
})
