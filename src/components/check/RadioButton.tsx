import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import type { Category } from '@/components/text/styles'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor } from '@/foundation/theme/shape'

type RadioButtonProps = {
  title: string
  isSelected: boolean
  onPress: () => void
  diameter: number
  dot: number
  color: string
  category: Category
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
  styleText?: StyleProp<TextStyle>
}

/** A circle with a dot, and its label. */
export function RadioButton(props: RadioButtonProps) {
  const { title, isSelected, diameter, dot, color } = props
  const reach = hitSlopFor(diameter)
  const borderColor = isSelected ? color : Colors.NEUTRALS_GRAY_5
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={isSelected}
      aria-label={title}
      activeOpacity={0.8}
      hitSlop={reach}
      onPress={props.onPress}
      style={[styles.row, props.style]}
    >
      <TouchRoom reach={reach} />
      <View
        style={[
          styles.circle,
          { width: diameter, height: diameter, borderRadius: diameter / 2, borderColor },
        ]}
      >
        {isSelected ? (
          <View style={{ width: dot, height: dot, borderRadius: dot / 2, backgroundColor: color }} />
        ) : null}
      </View>
      <MyText
        text={title}
        category={props.category}
        numberOfLines={props.numberOfLines}
        style={[styles.text, props.styleText]}
      />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, backgroundColor: Colors.WHITE },
  text: { marginLeft: 6, flexShrink: 1 },
})
