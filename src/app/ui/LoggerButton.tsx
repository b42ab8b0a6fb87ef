import { useState } from 'react'
import { Animated, PanResponder, StyleSheet } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { width } from '@/foundation/utils/device'

/** A finger that moves less has pressed, not dragged. */
const PRESS_RADIUS = 5

/** Opens the list of the app's requests. It can be dragged out of the way; customers never see it. */
export function LoggerButton({ onPressCloseLogger }: { onPressCloseLogger?: () => void }) {
  const [position] = useState(() => new Animated.ValueXY())
  if (constants.ISLIVE) return null

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => position.extractOffset(),
    onPanResponderMove: (_event, { dx, dy }) => position.setValue({ x: dx, y: dy }),
    onPanResponderRelease: (_event, { dx, dy }) => {
      if (Math.hypot(dx, dy) < PRESS_RADIUS) onPressCloseLogger?.()
    },
  })
  return (
    <Animated.View
      {...panHandlers}
      accessible
      role="button"
      aria-label="LOGGER API"
      style={[styles.badge, { transform: position.getTranslateTransform() }]}
    >
      <MyText text="LOGGER API" category="caption.bold" style={styles.text} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 44,
    left: width - 120,
    zIndex: 300,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: radius.small,
    backgroundColor: Colors.PRIMARY,
    ...shadow.floating,
  },
  text: { color: Colors.YELLOW_50 },
})
