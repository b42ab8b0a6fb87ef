import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing, PanResponder, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

const TIMING = 220
const FAR = 24
const SWIPE = 12
/** In points. Keeps clear of the tab bar, and of the button at the foot of a form. */
const ABOVE_BOTTOM = 84

type NoticeProps = {
  position: 'top' | 'bottom'
  /** Milliseconds on the screen. */
  time: number
  isSwipeable?: boolean
  onEnd: () => void
  children: ReactNode
}

/** A message that comes, stays a while and goes by itself. Touches beside it reach the screen. */
export function Notice({ position, time, isSwipeable = false, onEnd, children }: NoticeProps) {
  const { top, bottom } = useInsets()
  const [presence] = useState(() => new Animated.Value(0))
  const away = position === 'top' ? -1 : 1

  const leave = useEffectEvent(() => {
    Animated.timing(presence, {
      toValue: 0,
      duration: TIMING,
      easing: Easing.in(Easing.quad),
      useNativeDriver,
    }).start(({ finished }) => {
      if (finished) onEnd()
    })
  })

  useEffect(() => {
    Animated.timing(presence, {
      toValue: 1,
      duration: TIMING,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    }).start()
    const timer = setTimeout(leave, time)
    return () => {
      clearTimeout(timer)
      presence.stopAnimation()
    }
  }, [presence, time])

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dy }) => isSwipeable && dy * away > SWIPE,
    onPanResponderRelease: onEnd,
  })
  const translateY = presence.interpolate({
    inputRange: [0, 1],
    outputRange: [isMotionReduced() ? 0 : away * FAR, 0],
  })
  return (
    <View style={[styles.area, position === 'top' ? { top: top + 12 } : { bottom: bottom + ABOVE_BOTTOM }]}>
      <Animated.View
        {...panHandlers}
        role="status"
        aria-live="polite"
        style={[styles.notice, { opacity: presence, transform: [{ translateY }] }]}
      >
        {children}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: SCREEN_MARGIN,
    right: SCREEN_MARGIN,
    zIndex: 200,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  notice: { maxWidth: '100%' },
})
