import { StyleSheet } from 'react-native'
import { RadioButton } from '@/components/check/RadioButton'
import { type RadioProps, useRadios } from '@/components/check/radios'
import { Colors } from '@/foundation/theme/colors'

/** Any number of options, a row each, laid out by the caller. */
export function MultiRadio(props: RadioProps) {
  const { radios, choose } = useRadios(props)
  return radios.map((radio, index) => (
    <RadioButton
      // biome-ignore lint/suspicious/noArrayIndexKey: options keep their places, and nothing else tells them apart
      key={index}
      title={radio.title}
      isSelected={radio.isSelected}
      onPress={() => choose(index)}
      diameter={16}
      dot={8}
      color={Colors.PRIMARY_BLUE_0366D6}
      category="body.2"
      numberOfLines={2}
      style={props.styleContainer}
      styleText={[styles.text, props.styleText]}
    />
  ))
}

const styles = StyleSheet.create({ text: { color: Colors.NEUTRALS_GRAY_9, marginRight: 25 } })
