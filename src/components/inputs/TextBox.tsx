import { type Ref, useState } from 'react'
import { StyleSheet, type TextInput, type TextInputProps } from 'react-native'
import { radius } from '@/foundation/theme/shape'
import { BareField } from './BareField'
import { frameStyle } from './FieldFrame'
import { errorState, fieldStyles, plainEntry } from './textField'

type TextBoxProps = Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'placeholder' | 'maxLength' | 'autoCorrect'
> & {
  ref?: Ref<TextInput>
  height: number
  /** For screen readers. */
  label: string
  /** Marks the box as wrong. The caller draws the text itself. */
  msgError?: string
}

/** Several lines of the customer's own, without a label above. They scroll inside. */
export function TextBox({ height, label, msgError, ...field }: TextBoxProps) {
  const [isFocused, setFocused] = useState(false)
  const isError = !!msgError
  return (
    <BareField
      {...field}
      {...errorState(isError, msgError)}
      multiline
      aria-label={label}
      placeholderTextColor={plainEntry.placeholderTextColor}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[fieldStyles.bare, fieldStyles.lines, styles.box, frameStyle(isError, isFocused), { height }]}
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
