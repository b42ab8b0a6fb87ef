import { useEffect, useState } from 'react'
import { Animated, PanResponder, StyleSheet, type ViewStyle } from 'react-native'
import { settle } from './settle'
import type { Draggable as Contract, Place } from './types'

/** A finger that moves less has pressed, not dragged. */
const PRESS_RADIUS = 5

export const Draggable: Contract = ({ start, rest, style, children }) => {
  const [place] = useState(() => ({ ...start }))
  const [x] = useState(() => new Animated.Value(start.x))
  const [y] = useState(() => new Animated.Value(start.y))
  useEffect(() => () => x.stopAnimation(), [x])

  function moveTo(to: Place): void {
    Animated.spring(x, { toValue: to.x, useNativeDriver: false }).start()
    y.setValue(to.y)
  }
  const after = (dx: number, dy: number) => ({ x: place.x + dx, y: place.y + dy })
  function release(dx: number, dy: number): void {
    Object.assign(place, settle(after(dx, dy), rest))
    moveTo(place)
  }
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > PRESS_RADIUS,
    onPanResponderMove: (_event, { dx, dy }) => moveTo(after(dx, dy)),
    onPanResponderRelease: (_event, { dx, dy }) => release(dx, dy),
    onPanResponderTerminate: (_event, { dx, dy }) => release(dx, dy),
  })
  return (
    <Animated.View
      {...panHandlers}
      style={[styles.corner, style, { transform: [{ translateX: x }, { translateY: y }] }]}
    >
      {children}
    </Animated.View>
  )
}

// Else the page would scroll along with the finger.
const still = { touchAction: 'none' } as ViewStyle
const styles = StyleSheet.create({ corner: { position: 'absolute', top: 0, left: 0, ...still } })
