import { StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { settle } from './settle'
import type { Draggable as Contract } from './types'

export const Draggable: Contract = ({ start, rest, style, children }) => {
  const place = useSharedValue(start)
  const from = useSharedValue(start)
  const drag = Gesture.Pan()
    .onStart(() => from.set(place.get()))
    .onUpdate(({ translationX, translationY }) => {
      const { x, y } = from.get()
      place.set({ x: x + translationX, y: y + translationY })
    })
    .onEnd(() => place.set(settle(place.get(), rest)))
  const placeStyle = useAnimatedStyle(() => {
    const { x, y } = place.get()
    return { transform: [{ translateX: withSpring(x) }, { translateY: y }] }
  })
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.corner, style, placeStyle]}>{children}</Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 0, left: 0 } })
