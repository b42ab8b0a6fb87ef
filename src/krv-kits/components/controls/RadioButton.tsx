import { useState } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { MyText } from '../text/MyText'
import { CHOICE, type SelectOption } from './OptionsField'
import { TouchArea } from './TouchArea'

const DIAMETERS = { small: 16, medium: 20, large: 25 } as const

export type RadioButtonProps = {
  data: readonly SelectOption[]
  onSelect?: (value: SelectOption['value']) => void
  /** Read when the group appears. */
  value?: string | number
  /** Despite its name, puts the options side by side, in a row that wraps. */
  vertical?: boolean
  size?: keyof typeof DIAMETERS | (string & {})
  /** Colour of the rings, and of the dot in the chosen one. */
  activeDotColor?: string
  disabled?: boolean
  textStyle?: StyleProp<TextStyle>
  radioItemContainerStyle?: StyleProp<ViewStyle>
}

/** One option out of a group that is always in sight. */
export function RadioButton(props: RadioButtonProps) {
  const { data, onSelect, value, size = 'medium', activeDotColor = CHOICE, disabled = false } = props
  const [chosen, setChosen] = useState(
    () => (value && data?.find((option) => option.value === value)?.value) || '',
  )
  const diameter = Object.hasOwn(DIAMETERS, size)
    ? DIAMETERS[size as keyof typeof DIAMETERS]
    : DIAMETERS.medium
  const circle = (across: number) => ({ width: across, height: across, borderRadius: across / 2 })
  return (
    <View role="radiogroup" style={[styles.group, props.vertical && styles.row]}>
      {data?.map((option) => {
        const isChosen = option.value === chosen
        return (
          <TouchArea
            key={option.value}
            role="radio"
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => {
              onSelect?.(option.value)
              setChosen(option.value)
            }}
            style={[styles.option, disabled && styles.disabled, props.radioItemContainerStyle]}
          >
            <View style={[styles.ring, circle(diameter), { borderColor: activeDotColor }]}>
              {isChosen ? <View style={[circle(diameter / 2), { backgroundColor: activeDotColor }]} /> : null}
            </View>
            <MyText
              text={option.label || option.value}
              style={[styles.label, isChosen && styles.chosen, props.textStyle]}
            />
          </TouchArea>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 5 },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 12 },
  disabled: { opacity: 0.5 },
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
  chosen: { color: CHOICE },
})
