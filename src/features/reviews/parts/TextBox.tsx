import { type Ref, useState } from 'react'
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native'
import { BareField } from '@/components/inputs/BareField'
import { frameStyle } from '@/components/inputs/FieldFrame'
import { fieldStyles, plainEntry } from '@/components/inputs/textField'
import { radius } from '@/foundation/theme/shape'

type TextBoxProps = Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'maxLength'> & {
  ref?: Ref<TextInput>
  height: number
  /** For screen readers. */
  label: string
}

/** Several lines of the customer's own. They scroll inside. */
export function TextBox({ height, label, ...field }: TextBoxProps) {
  const [isFocused, setFocused] = useState(false)
  return (
    <BareField
      {...field}
      multiline
      aria-label={label}
      placeholderTextColor={plainEntry.placeholderTextColor}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[fieldStyles.bare, fieldStyles.text, styles.box, frameStyle(false, isFocused), { height }]}
    />
  )
}

const styles = StyleSheet.create({
  box: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: radius.medium,
    textAlignVertical: 'top',
  },
})
