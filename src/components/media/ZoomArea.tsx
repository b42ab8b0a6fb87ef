import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet, type ViewStyle } from 'react-native'
import { constants } from '@/foundation/constants/app'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { NEAR, spread, WHOLE, withinPicture, type Zoom } from './zoom'

const PLACE = { width: constants.width, height: constants.height }
const DOUBLE_TAP = 300
const TAP_REACH = 8
/** How far down a picture is pulled to leave it. */
const PULL = 100

type Props = {
  /** Called with true while the picture is enlarged: the pages around must not turn then. */
  onZoom: (isNear: boolean) => void
  onSwipeDown?: () => void
  children: ReactNode
}

/** Two fingers or a double tap bring a picture nearer. */
export function ZoomArea({ children, ...handlers }: Props) {
  const newest = useRef(handlers)
  useEffect(() => {
    newest.current = handlers
  })
  const [isNear, setNear] = useState(false)
  const [{ view, responder }] = useState(() => {
    const shown = { scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) }
    let rest = WHOLE
    let now = WHOLE
    let fingers = 0
    let firstSpread = 1
    let lastTap = 0

    const draw = (zoom: Zoom) => {
      now = zoom
      for (const key of ['scale', 'x', 'y'] as const) shown[key].setValue(zoom[key])
    }
    const settle = (zoom: Zoom) => {
      rest = now = withinPicture(zoom, PLACE)
      Animated.parallel(
        (['scale', 'x', 'y'] as const).map((key) =>
          Animated.timing(shown[key], { toValue: rest[key], duration: 160, useNativeDriver }),
        ),
      ).start()
      setNear(rest.scale > 1)
      newest.current.onZoom(rest.scale > 1)
    }
    const move = ({ nativeEvent: { touches = [] } }: GestureResponderEvent, dx: number, dy: number) => {
      if (touches.length !== fingers) {
        // A finger came or went: what follows counts from here.
        fingers = touches.length
        rest = { ...now, x: now.x - dx, y: now.y - dy }
        if (fingers === 2) firstSpread = spread(touches) || 1
      }
      if (fingers === 2) draw({ ...rest, scale: (rest.scale * spread(touches)) / firstSpread })
      else if (rest.scale > 1) draw({ ...rest, x: rest.x + dx, y: rest.y + dy })
      else if (newest.current.onSwipeDown && dy > Math.abs(dx)) draw({ ...WHOLE, y: dy })
    }
    const end = (dx: number, dy: number) => {
      const isTap = fingers <= 1 && Math.hypot(dx, dy) < TAP_REACH
      const isSecond = isTap && Date.now() - lastTap < DOUBLE_TAP
      lastTap = isTap && !isSecond ? Date.now() : 0
      fingers = 0
      if (isSecond) return settle(now.scale > 1 ? WHOLE : NEAR)
      if (now.scale === 1 && now.y > PULL) newest.current.onSwipeDown?.()
      settle(now)
    }
    return {
      view: { transform: [{ translateX: shown.x }, { translateY: shown.y }, { scale: shown.scale }] },
      responder: PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onPanResponderMove: (event, { dx, dy }) => move(event, dx, dy),
        onPanResponderRelease: (_, { dx, dy }) => end(dx, dy),
        onPanResponderTerminate: () => settle(now),
        // While the picture isn't enlarged, a swipe may turn the page instead.
        onPanResponderTerminationRequest: () => now.scale === 1,
      }),
    }
  })

  return (
    <Animated.View
      {...responder.panHandlers}
      style={[styles.area, isNear ? styles.near : styles.whole, view]}
    >
      {children}
    </Animated.View>
  )
}

// Browsers would zoom the page, or scroll it, with the same fingers.
const styles = StyleSheet.create({
  area: { width: '100%', height: '100%' },
  whole: { touchAction: 'pan-x' } as ViewStyle,
  near: { touchAction: 'none' } as ViewStyle,
})
