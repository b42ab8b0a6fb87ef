import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { radius } from '@/foundation/theme/shape'
import { deviceInfo } from '@/platform/deviceInfo'
import { TouchableDebounce } from './TouchableDebounce'
import { TouchRoom } from './TouchRoom'

const SIZE = 40
const REACH = 20
const HINT_WIDTH = deviceInfo.os === 'ios' ? 200 : 180

/** In ms. */
const HINT_COMES_AFTER = 1000
const FOLD = 300
const BOB = 1000

/** A hint that unfolds below the button, bobs three times and folds away. */
function useHint() {
  const [width] = useState(() => new Animated.Value(0))
  const [height] = useState(() => new Animated.Value(0))

  // Without a list of dependencies on purpose: the hint comes again whenever its screen draws the button anew.
  useEffect(() => {
    const fold = (toValue: 0 | 1) =>
      Animated.timing(width, {
        toValue,
        duration: isMotionReduced() ? 0 : FOLD,
        easing: Easing.bezier(0.39, 0.93, 0.75, 0.95),
        useNativeDriver,
      })
    const move = (toValue: number) =>
      Animated.timing(height, { toValue: isMotionReduced() ? 0 : toValue, duration: BOB, useNativeDriver })
    const bob = [move(-10), move(0)]
    const timer = setTimeout(() => {
      Animated.sequence([fold(1), Animated.delay(500), ...bob, ...bob, ...bob, fold(0)]).start()
    }, HINT_COMES_AFTER)
    return () => clearTimeout(timer)
  })
  useEffect(
    () => () => {
      width.stopAnimation()
      height.stopAnimation()
    },
    [width, height],
  )
  return { transform: [{ translateY: height }, { scaleX: width }] }
}

type TechHelpCallButtonProps = { openHotlineList?: () => void }

/** Feature modules put it into their headers. It opens their list of service numbers. */
export function TechHelpCallButton({ openHotlineList }: TechHelpCallButtonProps) {
  const hint = useHint()
  function press() {
    try {
      openHotlineList?.()
    } catch {
      // A fault of the module; the customer can press again.
    }
  }
  return (
    <View>
      <TouchableDebounce
        accessibilityLabel="Kết nối đến tổng đài viên"
        hitSlop={REACH}
        onPress={press}
        style={styles.button}
      >
        <TouchRoom reach={REACH} />
        <Picture source={themeImages.ICON_HOTLINE_CALL.HOTLINE} size={16} color={Colors.BLUE_500} />
      </TouchableDebounce>
      <Animated.View aria-hidden style={[styles.hint, hint]}>
        <View style={styles.arrow} />
        <MyText text="Kết nối đến tổng đài viên" typeFont="bold" addSize={-2} style={styles.text} />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
  hint: {
    position: 'absolute',
    zIndex: 1,
    top: 36,
    left: 8 - HINT_WIDTH,
    minWidth: HINT_WIDTH,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: Colors.BLUE_500,
    pointerEvents: 'none',
  },
  arrow: {
    position: 'absolute',
    top: -5,
    right: -7,
    borderRightWidth: 12,
    borderBottomWidth: 16,
    borderLeftWidth: 12,
    borderRightColor: Colors.TRANSPARENT,
    borderBottomColor: Colors.BLUE_500,
    borderLeftColor: Colors.TRANSPARENT,
    transform: [{ rotate: '36deg' }],
  },
  text: { color: Colors.WHITE },
})
