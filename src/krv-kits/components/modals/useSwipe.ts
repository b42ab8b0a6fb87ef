import { useEffect, useRef, useState } from 'react'
import { Animated, PanResponder, type PanResponderGestureState } from 'react-native'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'

export type SwipeDirection = 'up' | 'down' | 'left' | 'right'

export type SwipeProps = {
  /** Where the panel can be swiped out; nowhere when absent. */
  swipeDirection?: SwipeDirection | readonly SwipeDirection[]
  /** The panel has been swiped out far enough. Its owner hides it. */
  onSwipeComplete?: () => void
  /** How far the panel has to be swiped to be closed, in points. */
  swipeThreshold?: number
  /** Shorter movements are presses. */
  panResponderThreshold?: number
  /** Leaves swipes to what lies in the panel. */
  propagateSwipe?: boolean
  /** How far the list in the panel has scrolled: only at its start do swipes move the panel. */
  scrollOffset?: number
}

const SIDES = {
  up: ['dy', -1],
  down: ['dy', 1],
  left: ['dx', -1],
  right: ['dx', 1],
} as const satisfies Record<SwipeDirection, readonly ['dx' | 'dy', 1 | -1]>

/** In points. By then phones have begun to scroll a list that lies under the finger. */
const LEAST = 16
/** In points per ms. At this speed any swipe is far enough. */
const FLING = 0.5

/** Lets a finger drag a panel out. */
export function useSwipe(props: SwipeProps, isVisible: boolean) {
  const latest = useRef(props)
  useEffect(() => {
    latest.current = props
  })

  const [drag] = useState(() => {
    const offset = new Animated.ValueXY()
    let hasMoved = false
    /** How far the finger has gone in one of the directions. */
    const wayOf = (gesture: PanResponderGestureState) => {
      const { swipeDirection = [] } = latest.current
      const directions = typeof swipeDirection === 'string' ? [swipeDirection] : swipeDirection
      const axis = Math.abs(gesture.dx) > Math.abs(gesture.dy) ? 'dx' : 'dy'
      const side = directions
        .map((name) => SIDES[name])
        .find(([own, sign]) => own === axis && sign * gesture[own] > 0)
      return side
        ? { axis, length: Math.abs(gesture[axis]), speed: side[1] * gesture[axis === 'dx' ? 'vx' : 'vy'] }
        : undefined
    }
    const goBack = () =>
      Animated.spring(offset, { toValue: { x: 0, y: 0 }, bounciness: 0, useNativeDriver }).start()
    const { panHandlers: handlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: () => {
        hasMoved = false
        return false
      },
      onMoveShouldSetPanResponder: (_event, gesture) => {
        const { panResponderThreshold = LEAST, propagateSwipe, scrollOffset = 0 } = latest.current
        const way = wayOf(gesture)
        if (propagateSwipe || scrollOffset > 0 || !way || way.length <= panResponderThreshold) return false
        // Waits for a second movement: a list in the panel takes the finger when the first one has scrolled it.
        const isSecond = hasMoved
        hasMoved = true
        return isSecond
      },
      onPanResponderMove: (_event, gesture) => {
        const way = wayOf(gesture)
        offset.setValue({ x: way?.axis === 'dx' ? gesture.dx : 0, y: way?.axis === 'dy' ? gesture.dy : 0 })
      },
      onPanResponderRelease: (_event, gesture) => {
        const { swipeThreshold = 100, onSwipeComplete } = latest.current
        const way = wayOf(gesture)
        if (way && (way.length > swipeThreshold || way.speed > FLING)) onSwipeComplete?.()
        else goBack()
      },
      onPanResponderTerminate: goBack,
    })
    return { offset, handlers }
  })

  useEffect(() => {
    if (isVisible) drag.offset.setValue({ x: 0, y: 0 })
  }, [isVisible, drag])
  return drag
}
