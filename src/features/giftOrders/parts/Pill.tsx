import { type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'

type PillProps = {
  text: string
  icon?: PictureName
  isChosen: boolean
  onPress: () => void
  onLayout?: (event: LayoutChangeEvent) => void
  style?: StyleProp<ViewStyle>
}

/** One choice of a row. */
export const Pill = ({ text, icon, isChosen, onPress, onLayout, style }: PillProps) => {
  const color = isChosen ? ink.onBrand : ink.plain
  return (
    <TouchableDebounce
      role="radio"
      aria-checked={isChosen}
      debounceTime={0}
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.pill, isChosen && styles.chosen, style]}
    >
      {icon ? <Picture name={icon} size={20} color={color} /> : null}
      <MyText
        text={text}
        category={isChosen ? 'subtitle.2' : 'body.2'}
        numberOfLines={2}
        style={[styles.text, { color }]}
      />
    </TouchableDebounce>
  )
}

const styles = StyleSheet.create({
  pill: {
    minHeight: HIT_AREA,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: radius.round,
    borderColor: ground.border,
    backgroundColor: ground.card,
  },
  chosen: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_100 },
  text: { flexShrink: 1, lineHeight: 20 },
})
