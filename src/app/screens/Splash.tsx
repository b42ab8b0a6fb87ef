import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { BaseView } from '@/components/states/BaseView'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { themeImages } from '@/foundation/theme/images'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { splash } from '@/platform/splash'
import { restoreSession } from '../boot/restoreSession'
import { preloadNext } from '../navigation/navigators'

const FADE_OUT = constants.android ? 550 : 300
const GROWS_TO = 1.25
/** In ms, from the decision to the next screen. The picture fades just before, so that no empty page is seen. */
const NEXT_SCREEN = 500

/** The launch picture, while the app finds out who is signed in. */
export function Splash() {
  const { bottom } = useInsets()
  const [scale] = useState(() => new Animated.Value(1))
  const [opacity] = useState(() => new Animated.Value(1))

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, at the start
  useEffect(() => {
    splash.hide()
    void restoreSession(preloadNext).then(() => {
      const change = { duration: FADE_OUT, delay: Math.max(0, NEXT_SCREEN - FADE_OUT), useNativeDriver }
      Animated.timing(opacity, { toValue: 0, ...change }).start()
      if (!isMotionReduced()) Animated.timing(scale, { toValue: GROWS_TO, ...change }).start()
    })
  }, [])

  return (
    <BaseView style={styles.page}>
      <Animated.View style={[styles.picture, { opacity, transform: [{ scale }] }]}>
        <Picture source={themeImages.IMAGE_SPLASH_V2} style={StyleSheet.absoluteFill} />
        <View style={[styles.maker, { bottom: bottom + 10 }]}>
          <MyText text="Sản phẩm của" category="regular.footnote" style={styles.text} />
          <MyText text="Công ty Cổ phần Zelvano" category="bold.footnote" style={styles.text} />
        </View>
      </Animated.View>
    </BaseView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#FFF8E6', overflow: 'hidden' },
  // Under the status bar too.
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  maker: { position: 'absolute', left: SCREEN_MARGIN, right: SCREEN_MARGIN },
  text: { color: '#737373', textAlign: 'center' },
})
