import { memo, useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'

const SIZE = Mixins.scale(32)
/** Thinner lines vanish on cheap screens. */
const LINE = Math.max(2, 2 * StyleSheet.hairlineWidth)
const RADIUS = (SIZE - LINE) / 2
const LENGTH = 2 * Math.PI * RADIUS
const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: LINE, fill: 'none' }

/** In ms. Each step ends before the next begins, so that the phone can rest. */
const STEP = 300

/** The part of the ring that is left. */
function Arc({ part, isMoving }: { part: number; isMoving: boolean }) {
  const [shown, setShown] = useState(part)
  const [progress] = useState(() => new Animated.Value(part))

  useEffect(() => {
    const listener = progress.addListener(({ value }) => setShown(value))
    return () => progress.removeListener(listener)
  }, [progress])

  useEffect(() => {
    const duration = isMoving && !isMotionReduced() ? STEP : 0
    const step = Animated.timing(progress, { toValue: part, duration, useNativeDriver: false })
    step.start()
    return () => step.stop()
  }, [part, isMoving, progress])

  return (
    <Circle
      {...circle}
      stroke={Colors.PRIMARY}
      strokeLinecap="round"
      strokeDasharray={LENGTH}
      strokeDashoffset={LENGTH * (1 - shown)}
    />
  )
}

type Props = {
  /** The number in the middle; none when it is negative. */
  index: number
  /** Without it the ring is full and still. */
  enableTimer?: boolean
  /** The number with which the ring is full. */
  expiredTotal?: number
}

/** A ring that empties as its number falls. */
export const CircleNumber = memo(function CircleNumber({ index, enableTimer, expiredTotal = 60 }: Props) {
  return (
    <View role="timer" aria-label={index < 0 ? undefined : `Còn ${index} giây`} style={styles.place}>
      <View aria-hidden style={styles.ring}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...circle} stroke={Colors.NEUTRALS_GRAY_5} />
          <Arc part={enableTimer ? index / expiredTotal : 1} isMoving={enableTimer === true} />
        </Svg>
      </View>
      <MyText text={index < 0 ? '' : index} category="caption" style={styles.number} />
    </View>
  )
})

const styles = StyleSheet.create({
  place: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // The ring empties from the top, to the left.
  ring: { position: 'absolute', transform: [{ scaleX: -1 }, { rotate: '-90deg' }] },
  number: { color: Colors.NEUTRALS_100, letterSpacing: 0, fontVariant: ['tabular-nums'] },
})
