import { useEffect, useRef } from 'react'
import {
  AccessibilityInfo,
  Animated,
  Dimensions,
  Easing,
  Platform,
  StyleSheet,
  Text,
  View,
} from 'react-native'

/** On small phones it fills the card around it. */
const RADIUS = Math.min(150, Dimensions.get('window').width / 2 - 32)
/** In turns, before the wheel stops. */
const ROUNDS = 4
const COLORS = ['#D73A49', '#FFC62D', '#2E8540']
const LETTERS = ['#FFFFFF', '#3B2A00', '#FFFFFF']

type Props = {
  labels: readonly string[]
  /** The segment that comes to stand below the pointer. */
  winner?: number
  onStop: () => void
}

export function Wheel({ labels, winner, onStop }: Props) {
  const turns = useRef(new Animated.Value(0)).current
  const angle = 360 / labels.length

  // biome-ignore lint/correctness/useExhaustiveDependencies: it turns once for each prize
  useEffect(() => {
    if (winner === undefined) return
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
      Animated.timing(turns, {
        toValue: ROUNDS - winner / labels.length,
        duration: isReduced ? 0 : 4000,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: Platform.OS !== 'web',
      }).start(onStop)
    })
  }, [winner])

  const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  const half = RADIUS * Math.tan((angle * Math.PI) / 360)
  return (
    <View style={styles.place}>
      <Animated.View style={[styles.wheel, { transform: [{ rotate }] }]}>
        {labels.map((label, index) => (
          <View key={label} style={[styles.segment, { transform: [{ rotate: `${index * angle}deg` }] }]}>
            <View
              style={{
                // A triangle is a border without a box; it reaches beyond the round edge, which cuts it.
                borderTopWidth: RADIUS * 1.2,
                borderLeftWidth: half * 1.2,
                borderRightWidth: half * 1.2,
                borderColor: 'transparent',
                borderTopColor: COLORS[index % COLORS.length],
                marginTop: -0.2 * RADIUS,
              }}
            />
            <Text style={[styles.label, { color: LETTERS[index % LETTERS.length] }]}>{label}</Text>
          </View>
        ))}
      </Animated.View>
      <View style={styles.pointer} />
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', marginVertical: 24 },
  wheel: { width: 2 * RADIUS, height: 2 * RADIUS, overflow: 'hidden', borderRadius: RADIUS },
  // Turns about the middle of the wheel.
  segment: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  label: { position: 'absolute', top: 24, fontSize: 15, fontWeight: '600' },
  pointer: {
    position: 'absolute',
    top: -12,
    alignSelf: 'center',
    borderTopWidth: 24,
    borderLeftWidth: 12,
    borderRightWidth: 12,
    borderColor: 'transparent',
    borderTopColor: '#3B3B3B',
  },
})
