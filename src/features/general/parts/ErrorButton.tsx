import { useEffect, useState } from 'react'
import { Animated, PanResponder, StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { useAppStore } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { themeImages } from '@/foundation/theme/images'
import { Mixins } from '@/foundation/theme/mixins'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { hitSlopFor, pressedOpacity } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { debounce } from '@/foundation/utils/debounce'
import { height, width } from '@/foundation/utils/device'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'
import { setDraggingAction } from '../state/uiReducer'
import { ReportModal } from './ReportModal'

/** A finger that moves less than this has tapped, not dragged. In points. */
const PRESS_RADIUS = 5
/** In ms. */
const FADE = 300
const QUIET = 200

const SIZE = Mixins.scale(35)
/** Further out it would widen the page of a browser. */
const RIGHTMOST = width - SIZE
const HIGHEST = 0.7 * height
/**
 * The button starts at least this far above the lower edge, so that it covers no other button there: on the home tab
 * the one that closes the bar for waiting points, in the chat the round one for topics, which moves up while the
 * customer writes.
 */
const ABOVE_BAR = 172
const startAbove = (bottom: number) => ({
  x: Mixins.scale(315),
  y: Math.max(HIGHEST, Math.min(0.8 * height + Mixins.scale(20), height - bottom - ABOVE_BAR - SIZE)),
})
/** The customer can't drag it lower than this, where the tab bar is. */
const ABOVE_BOTTOM = 80

const within = (value: number, from: number, to: number) => Math.min(Math.max(value, from), to)

const pulse: MotionStyle = {
  animationName: {
    '0%': { transform: [{ scale: 1 }] },
    '50%': { transform: [{ scale: 1.2 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: '4000ms',
  animationIterationCount: 'infinite',
}

/** Floats over all screens of a signed-in customer and opens the report page. It can be dragged out of the way. */
export function ErrorButton() {
  const store = useAppStore()
  const { bottom } = useInsets()
  const [isOpen, setIsOpen] = useState(false)
  const [opacity] = useState(() => new Animated.Value(0))
  // Where the last drag ended.
  const [place] = useState(() => startAbove(bottom))
  const [position] = useState(() => new Animated.ValueXY(place))
  // Browsers report a click also after a drag that ends over the button. `hasMoved` tells the two apart.
  const [touch] = useState(() => ({ hasMoved: false }))
  const [endDrag] = useState(() => debounce(() => store.dispatch(setDraggingAction(false)), QUIET))

  useEffect(() => {
    Animated.timing(opacity, { toValue: isOpen ? 0 : 1, duration: FADE, useNativeDriver }).start()
  }, [isOpen, opacity])

  const placeAfter = (dx: number, dy: number) => ({
    x: within(place.x + dx, 0, RIGHTMOST),
    y: within(place.y + dy, HIGHEST, height - bottom - ABOVE_BOTTOM),
  })
  function release(dx: number, dy: number): void {
    Object.assign(place, placeAfter(dx, dy))
    endDrag()
  }
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      touch.hasMoved = false
      return false
    },
    onPanResponderGrant: () => {
      touch.hasMoved = true
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > PRESS_RADIUS,
    onPanResponderMove: (_event, { dx, dy }) => {
      // Keeps the home tab from scrolling along with the finger.
      if (!store.getState().uiReducer.isDragging) store.dispatch(setDraggingAction(true))
      position.setValue(placeAfter(dx, dy))
    },
    onPanResponderRelease: (_event, { dx, dy }) => release(dx, dy),
    onPanResponderTerminate: (_event, { dx, dy }) => release(dx, dy),
  })

  return (
    <>
      <Animated.View
        {...panHandlers}
        aria-hidden={isOpen}
        style={[styles.place, { transform: position.getTranslateTransform() }, isOpen && styles.gone]}
      >
        <Animated.View style={{ opacity }}>
          <TouchableDebounce
            accessibilityLabel="Góp ý và báo lỗi"
            activeOpacity={pressedOpacity.filled}
            hitSlop={hitSlopFor(SIZE)}
            onPress={() => setIsOpen(!touch.hasMoved)}
          >
            <TouchRoom reach={hitSlopFor(SIZE)} />
            <MotionView style={isMotionReduced() ? undefined : pulse}>
              <Picture source={themeImages.ERROR_BUTTON_REPORT} size={SIZE} />
            </MotionView>
          </TouchableDebounce>
        </Animated.View>
      </Animated.View>
      {isOpen ? <ReportModal handleCallbackReportModal={setIsOpen} /> : null}
    </>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0 },
  gone: { pointerEvents: 'none' },
})
