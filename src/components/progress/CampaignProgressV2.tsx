import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { cubicBezier, MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'

type BarProps = { width: number; current: number; total: number }

const GLIDES_FOR = '750ms'
const SLOWING = cubicBezier(0.22, 0.61, 0.36, 1)
const HEIGHT = 8

/** Moves by styles, not by drawing: pages with many bars would otherwise draw each of them anew for every frame. */
const GLIDING: MotionStyle = {
  animationName: {
    '0%': { transform: [{ translateX: '-100%' }], animationTimingFunction: SLOWING },
    '100%': { transform: [{ translateX: '0%' }] },
  },
  animationDuration: GLIDES_FOR,
  transitionProperty: 'width',
  transitionDuration: GLIDES_FOR,
  transitionTimingFunction: SLOWING,
}

/** Grows to its width, from nothing at first. */
const Fill = ({ width, color }: { width: number; color: string }) => (
  <MotionView
    style={[styles.fill, isMotionReduced() ? undefined : GLIDING, { width, backgroundColor: color }]}
  />
)

type FrameProps = { width: number; color?: string; ground?: string; children: ReactNode }

const Frame = ({ width, color, ground, children }: FrameProps) => (
  <View style={[styles.frame, { width, backgroundColor: color }]}>
    <View style={[styles.track, ground && { backgroundColor: ground }]}>{children}</View>
  </View>
)

/** One bar without gaps, in green unless told otherwise. */
export const ProgressLine = memo(function ProgressLine(
  props: BarProps & { isRed?: boolean; color?: string; ground?: string },
) {
  const { width, current, total, isRed, color = isRed ? Colors.RED_600 : Colors.GREEN_500, ground } = props
  return (
    <Frame width={width} ground={ground}>
      <Fill width={(current * width) / total} color={color} />
    </Frame>
  )
})

/** A block for each step, with a line between them. */
export const ProgressStack = memo(function ProgressStack({ width, current, total }: BarProps) {
  const block = (width - (total - 1)) / total
  return (
    <Frame width={width} color={Colors.YELLOW_700}>
      <Fill width={current * block + Math.max(0, current - 1)} color={Colors.GREEN_500} />
      {Array.from({ length: current }, (_, index) => index + 1).map((step) => (
        <View key={step} style={[styles.step, { width: block }]} />
      ))}
    </Frame>
  )
})

type CampaignProgressProps = {
  width: number
  current?: number
  total?: number
  type?: 'line' | 'stack'
  /** Draws the line in red, where little is left. */
  isRed?: boolean
  style?: StyleProp<ViewStyle>
}

/** How much of a whole is reached, or left. */
export const CampaignProgressV2 = memo(function CampaignProgressV2(props: CampaignProgressProps) {
  const { width, current = 0, total = 1, type = 'line', isRed = false, style } = props
  return (
    <View
      role="progressbar"
      aria-label="Tiến độ"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={current}
      style={[styles.container, style]}
    >
      {type === 'stack' ? (
        <ProgressStack width={width} current={current} total={total} />
      ) : (
        <ProgressLine width={width} current={current} total={total} isRed={isRed} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  frame: { height: HEIGHT + 2, padding: 1, top: 3, borderRadius: 6, overflow: 'hidden' },
  track: {
    flexDirection: 'row',
    width: '100%',
    height: HEIGHT,
    borderRadius: 5,
    backgroundColor: Colors.GREEN_950,
  },
  fill: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: HEIGHT,
    borderTopLeftRadius: 6,
    borderBottomLeftRadius: 6,
  },
  step: { height: HEIGHT, marginRight: 1, borderRightWidth: 1, borderRightColor: Colors.GREEN_950 },
})
