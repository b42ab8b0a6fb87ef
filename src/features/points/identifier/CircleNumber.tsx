import { memo, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated'
import Svg, { Circle } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

const SIZE = Mixins.scale(32)
/** Thinner lines vanish on cheap screens. */
const LINE = Math.max(2, 2 * StyleSheet.hairlineWidth)
const RADIUS = (SIZE - LINE) / 2
const LENGTH = 2 * Math.PI * RADIUS

type Props = {
  /** The number in the middle; none when it is negative. */
  index: number
  /** Without it the ring is full and still. */
  enableTimer?: boolean
  /** The number with which the ring is full. */
  expiredTotal?: number
}

/** A ring that empties against the clock's hands. */
export const CircleNumber = memo(function CircleNumber({ index, enableTimer, expiredTotal = 60 }: Props) {
  const fraction = enableTimer ? index / expiredTotal : 1
  const progress = useSharedValue(fraction)
  useEffect(() => {
    progress.value = enableTimer ? withTiming(fraction, { duration: 1000, easing: Easing.linear }) : fraction
  }, [fraction, enableTimer, progress])
  const ring = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - progress.value) }))

  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: LINE, fill: 'none' }
  return (
    <View style={styles.place}>
      <Svg width={SIZE} height={SIZE} style={styles.ring}>
        <Circle {...circle} stroke={Colors.NEUTRALS_GRAY_5} />
        <AnimatedCircle
          {...circle}
          animatedProps={ring}
          stroke={Colors.PRIMARY}
          strokeLinecap="round"
          strokeDasharray={LENGTH}
        />
      </Svg>
      <MyText text={index < 0 ? '' : index} category="caption" style={styles.number} />
    </View>
  )
})

const styles = StyleSheet.create({
  place: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // From the top, to the left.
  ring: { position: 'absolute', transform: [{ scaleX: -1 }, { rotate: '-90deg' }] },
  number: { color: Colors.NEUTRALS_100, letterSpacing: 0, fontVariant: ['tabular-nums'] },
})
