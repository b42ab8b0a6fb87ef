import { StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { hitSlopFor } from '@/foundation/theme/shape'
import { RadioButton } from './RadioButton'
import { type RadioProps, useRadios } from './radios'

const DIAMETER = 18

/** Labels of the first and the second option. */
const LABELS = [
  { category: 'regular.callout', color: Colors.NEUTRALS_200 },
  { category: 'regular.sub.headline', color: Colors.NEUTRALS_100 },
] as const

type RadioGroupProps = RadioProps & {
  /** The first of the default options starts selected. */
  isDefault?: boolean
}

/** Two options side by side: the customer's form of address unless told otherwise. */
export function RadioGroup({ isDefault, ...props }: RadioGroupProps) {
  const { radios, choose } = useRadios(props, isDefault)
  return (
    <View role="radiogroup" style={[styles.row, props.styleContainer]}>
      {LABELS.map(({ category, color }, index) =>
        radios[index] ? (
          <RadioButton
            key={category}
            title={radios[index].title}
            isSelected={radios[index].isSelected}
            onPress={() => choose(index)}
            diameter={DIAMETER}
            hitSlop={hitSlopFor(DIAMETER)}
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
