import { useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { MotionView } from '@/platform/motion'

type ErrorLineProps = {
  isShown: boolean
  text?: string
  /** Free space above the line. */
  gap?: number
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
}

/**
 * In letters. On small phones, longer texts are drawn smaller, so that they aren't cut: their last words say what to
 * do.
 */
const FITS = Mixins.width < 390 ? 90 : Number.POSITIVE_INFINITY

/** Says what is wrong with a field. It moves what stands below slowly: a form that jumps loses its reader. */
export function ErrorLine({ isShown, text = '', gap = 8, numberOfLines, style }: ErrorLineProps) {
  const [height, setHeight] = useState(0)
  return (
    <MotionView style={[styles.room, glide, style, { height: isShown ? height : 0 }]}>
      {isShown ? (
        <View
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.line, { paddingTop: gap }]}
        >
          <Picture name="ic_info_circle" size={15} color={Colors.RED_500} style={styles.icon} />
          <MyText
            text={text}
            category="body.2"
            numberOfLines={numberOfLines}
            style={[styles.text, numberOfLines !== undefined && text.length > FITS && styles.small]}
          />
        </View>
      ) : null}
    </MotionView>
  )
}

const glide = { transitionProperty: 'height', transitionDuration: '160ms' } as const

const styles = StyleSheet.create({
  room: { overflow: 'hidden' },
  line: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row' },
  icon: { marginTop: 2 },
  text: { flex: 1, marginLeft: 6, color: Colors.RED_500, lineHeight: 19 },
  small: { fontSize: 12, lineHeight: 17 },
})
