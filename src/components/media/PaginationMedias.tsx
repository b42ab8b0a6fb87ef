import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'

type DotsProps = {
  dotsLength: number
  activeDotIndex: number
  dotStyle?: StyleProp<ViewStyle>
  inactiveDotStyle?: StyleProp<ViewStyle>
}

export const PaginationCustom = ({ dotsLength, activeDotIndex, dotStyle, inactiveDotStyle }: DotsProps) => (
  <View style={styles.dots}>
    {Array.from({ length: dotsLength }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its position
      <View key={index} style={[styles.spaced, index === activeDotIndex ? dotStyle : inactiveDotStyle]} />
    ))}
  </View>
)

type Props = {
  length: number
  activeIndex: number
  /** All digits alike, and white dots. */
  isPlain?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** Which of several pictures is shown: "3/5" and a row of dots. */
export const PaginationMedias = ({ length, activeIndex, isPlain, containerStyle }: Props) => (
  <View style={[styles.bar, containerStyle]} pointerEvents="none">
    <View style={styles.count} accessible accessibilityLabel={`${activeIndex + 1}/${length}`}>
      <MyText text={String(activeIndex + 1)} category={isPlain ? 'body.2' : 'button'} style={styles.text} />
      <MyText text={`/${length}`} category={isPlain ? 'body.2' : 'caption'} style={styles.text} />
    </View>
    <PaginationCustom
      dotsLength={length}
      activeDotIndex={activeIndex}
      dotStyle={[styles.dot, styles.current]}
      inactiveDotStyle={[styles.dot, isPlain && styles.white]}
    />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  count: { flexDirection: 'row', alignItems: 'baseline' },
  text: { color: Colors.WHITE },
  dots: { flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap', justifyContent: 'flex-end' },
  spaced: { marginHorizontal: 5 },
  dot: { width: 4, height: 4, marginHorizontal: 2, borderRadius: 2, backgroundColor: '#FEEFD0' },
  white: { backgroundColor: Colors.WHITE },
  current: { width: 16, backgroundColor: Colors.PRIMARY },
})
