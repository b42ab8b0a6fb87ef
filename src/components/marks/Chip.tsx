import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'

type ChipProps = {
  text: string
  isChosen: boolean
  onPress: () => void
  /** A `minWidth` in percent makes columns that give way to long texts. */
  style?: StyleProp<ViewStyle>
}

/** One choice among a few. Chips stand in a wrapping row, 8 apart. */
export const Chip = ({ text, isChosen, onPress, style }: ChipProps) => (
  <TouchableDebounce
    accessibilityRole="radio"
    aria-checked={isChosen}
    debounceTime={0}
    onPress={onPress}
    style={[styles.chip, isChosen && styles.chosen, style]}
  >
    <View style={[styles.mark, isChosen && styles.ticked]}>
      {isChosen ? <Picture name="icon_check" size={12} color={ink.onBrand} /> : null}
    </View>
    <MyText
      text={text}
      category="body.2"
      numberOfLines={2}
      style={[styles.text, isChosen && styles.chosenText]}
    />
  </TouchableDebounce>
)

const styles = StyleSheet.create({
  chip: {
    minHeight: HIT_AREA,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: radius.small,
    borderColor: ground.border,
    backgroundColor: ground.page,
  },
  chosen: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_100 },
  mark: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.NEUTRALS_GRAY_7,
    backgroundColor: Colors.WHITE,
  },
  ticked: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY },
  text: { flexShrink: 1, color: ink.plain, lineHeight: 20 },
  chosenText: { color: ink.onBrand },
})
