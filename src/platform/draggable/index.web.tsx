import { useEffect, useRef, useState } from 'react'
import { Animated, PanResponder, StyleSheet, type View, type ViewStyle } from 'react-native'
import { settle } from './settle'
import type { Draggable as Contract, Place, Rest } from './types'

/** A finger that moves less has pressed, not dragged. */
const PRESS_RADIUS = 5

function createDrag(start: Place, rest: Rest) {
  let place = start
  let isDragged = false
  const x = new Animated.Value(start.x)
  const y = new Animated.Value(start.y)

  function moveTo(to: Place): void {
    Animated.spring(x, { toValue: to.x, useNativeDriver: false }).start()
    y.setValue(to.y)
  }
  const after = (dx: number, dy: number) => ({ x: place.x + dx, y: place.y + dy })
  const drag = {
    rest,
    x,
    y,
    /** Browsers report a click after each drag with the mouse. It must not press the content. */
    swallowClick: (event: Event) => {
      if (isDragged) event.stopPropagation()
    },
  }
  function release(dx: number, dy: number): void {
    place = settle(after(dx, dy), drag.rest)
    moveTo(place)
  }
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      isDragged = false
      return false
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > PRESS_RADIUS,
    onPanResponderGrant: () => {
      isDragged = true
    },
    onPanResponderMove: (_event, { dx, dy }) => moveTo(after(dx, dy)),
    onPanResponderRelease: (_event, { dx, dy }) => release(dx, dy),
    onPanResponderTerminate: (_event, { dx, dy }) => release(dx, dy),
  })
  return Object.assign(drag, { panHandlers })
}

export const Draggable: Contract = ({ start, rest, style, children }) => {
  // Made once: a new one in the middle of a drag would start from zero, and the content would jump.
  const [drag] = useState(() => createDrag(start, rest))
  const view = useRef<View>(null)
  useEffect(() => {
    drag.rest = rest
  })
  useEffect(() => {
    const element = view.current as unknown as HTMLElement
    element.addEventListener('click', drag.swallowClick, true)
    return () => {
      element.removeEventListener('click', drag.swallowClick, true)
      drag.x.stopAnimation()
    }
  }, [drag])

  const transform = [{ translateX: drag.x }, { translateY: drag.y }]
  return (
    <Animated.View ref={view} {...drag.panHandlers} style={[styles.corner, style, { transform }]}>
      {children}
    </Animated.View>
  )
}

// Without this the page would scroll along with the finger.
const still = { touchAction: 'none' } as ViewStyle
const styles = StyleSheet.create({ corner: { position: 'absolute', top: 0, left: 0, ...still } })
