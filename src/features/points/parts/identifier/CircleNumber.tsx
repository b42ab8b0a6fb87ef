import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'

const SIZE = Mixins.scale(32)
/** Thinner lines vanish on cheap screens. */
const LINE = Math.max(2, 2 * StyleSheet.hairlineWidth)
const RADIUS = (SIZE - LINE) / 2
const LENGTH = 2 * Math.PI * RADIUS
const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: LINE, fill: 'none' }

type Props = {
  /** The number in the middle; none when it is negative. */
  index: number
  /** Without it the ring is full and still. */
  enableTimer?: boolean
  /** The number with which the ring is full. */
  expiredTotal?: number
}

/** A ring that empties as its number falls. Its steps are too short for a glide to be seen between them. */
export const CircleNumber = memo(function CircleNumber({ index, enableTimer, expiredTotal = 60 }: Props) {
  const left = enableTimer ? index / expiredTotal : 1
  return (
    <View role="timer" aria-label={index < 0 ? undefined : `Còn ${index} giây`} style={styles.place}>
      <View aria-hidden style={styles.ring}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...circle} stroke={Colors.NEUTRALS_GRAY_5} />
          <Circle
            {...circle}
            stroke={Colors.PRIMARY}
            strokeLinecap="round"
            strokeDasharray={LENGTH}
            strokeDashoffset={LENGTH * (1 - left)}
          />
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
