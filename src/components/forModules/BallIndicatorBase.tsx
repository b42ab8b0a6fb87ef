import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'

const BALLS = 8
const ROUND = 1200

/** A ring of balls that swell one after the other. */
function BallRing({ size, color }: { size: number; color: string }) {
  const [time] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const round = Animated.timing(time, {
      toValue: 1,
      duration: ROUND,
      easing: Easing.linear,
      useNativeDriver,
    })
    const loop = Animated.loop(round)
    loop.start()
    return () => loop.stop()
  }, [time])

  const ball = size / 4
  return (
    <View style={{ width: size, height: size }}>
      {Array.from({ length: BALLS }, (_, index) => {
        const angle = (2 * Math.PI * index) / BALLS
        const middle = (size - ball) / 2
        const peak = (index + 0.5) / BALLS
        const near = 0.5 / BALLS
        const scale = time.interpolate({
          inputRange: [0, peak - near, peak, Math.min(peak + 3 * near, 1), 1.001],
          outputRange: [0.5, 0.5, 1, 0.5, 0.5],
        })
        return (
          <Animated.View
            key={angle}
            style={{
              position: 'absolute',
              left: middle + middle * Math.sin(angle),
              top: middle - middle * Math.cos(angle),
              width: ball,
              height: ball,
              borderRadius: ball / 2,
              backgroundColor: color,
              transform: [{ scale }],
            }}
          />
        )
      })}
    </View>
  )
}

/** A small loading block. */
export function BallIndicatorBase({ props }: { props: { messageLoading?: string } }) {
  return (
    <View style={styles.block} accessibilityRole="progressbar" accessibilityLabel={props.messageLoading}>
      <View style={styles.box}>
        <BallRing size={25} color={Colors.PRIMARY} />
      </View>
      <MyText text={props.messageLoading} style={styles.text} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  box: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  text: { color: Colors.JACKSONS_PURPLE, textAlign: 'center' },
})
