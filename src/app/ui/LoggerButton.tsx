import { useState } from 'react'
import { Animated, PanResponder, StyleSheet } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { width } from '@/foundation/utils/device'

/** A finger that moves less has pressed, not dragged. */
const PRESS_RADIUS = 5

/**
 * In points. On most phones headers begin here, below the status bar. Where it is lower or missing, headers begin
 * higher, and so does the button.
 */
const LOWEST_TOP = 44

/** Opens the list of the app's requests. It can be dragged out of the way; customers never see it. */
export function LoggerButton({ onPressCloseLogger }: { onPressCloseLogger?: () => void }) {
  const [position] = useState(() => new Animated.ValueXY())
  const [opacity] = useState(() => new Animated.Value(1))
  const insets = useInsets()
  if (!constants.HAS_TESTER_TOOLS) return null

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => {
      position.extractOffset()
      opacity.setValue(pressedOpacity.filled)
    },
    onPanResponderMove: (_event, { dx, dy }) => position.setValue({ x: dx, y: dy }),
    onPanResponderRelease: (_event, { dx, dy }) => {
      opacity.setValue(1)
      if (Math.hypot(dx, dy) < PRESS_RADIUS) onPressCloseLogger?.()
    },
    onPanResponderTerminate: () => opacity.setValue(1),
  })
  return (
    <Animated.View
      {...panHandlers}
      accessible
      role="button"
      aria-label="LOGGER API"
      hitSlop={8}
      style={[
        styles.badge,
        { top: Math.min(insets.top, LOWEST_TOP), opacity, transform: position.getTranslateTransform() },
      ]}
    >
      <MyText text="LOGGER API" category="overline" style={styles.text} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    left: width - 120,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.small,
    backgroundColor: Colors.PRIMARY,
    ...shadow.card,
  },
  text: { color: Colors.YELLOW_50, fontWeight: '600' },
})
