import { StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { RadioButton } from './RadioButton'
import { type RadioProps, useRadios } from './radios'

/** Labels of the first and the second option. */
const LABELS = [
  { category: 'regular.callout', color: Colors.NEUTRALS_200 },
  { category: 'regular.sub.headline', color: Colors.NEUTRALS_100 },
] as const

type RadioGroupProps = RadioProps & {
  /** The first of the default options starts selected. */
  isDefault?: boolean
  /** What a screen reader says that the choice is about. */
  label?: string
}

/** Two options side by side: the customer's form of address unless told otherwise. */
export function RadioGroup({ isDefault, label = 'Danh xưng', ...props }: RadioGroupProps) {
  const { radios, choose } = useRadios(props, isDefault)
  return (
    <View role="radiogroup" aria-label={label} style={[styles.row, props.styleContainer]}>
      {LABELS.map(({ category, color }, index) =>
        radios[index] ? (
          <RadioButton
            key={category}
            title={radios[index].title}
            isSelected={radios[index].isSelected}
            onPress={() => choose(index)}
            diameter={18}
            dot={10}
            color={Colors.YELLOW_500}
            category={category}
            style={index > 0 && styles.second}
            styleText={[{ color }, props.styleText]}
          />
        ) : null,
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  second: { marginLeft: 32 },
})
