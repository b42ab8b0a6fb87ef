import { useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { ground, ink, readable, tones } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { MyText } from '../text/MyText'
import { Typography } from '../theme/typography'
import { fieldLook } from './fieldLook'

export type MyTextInputProps = TextInputProps & {
  label?: string
  /** What is wrong with the text; the frame turns red. */
  error?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** A text field with its label above and what is wrong below. */
export function MyTextInput({ label, error, containerStyle, style, ...field }: MyTextInputProps) {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View style={[styles.column, containerStyle]}>
      {label ? <MyText text={label} style={styles.label} /> : null}
      <TextInput
        aria-label={label ?? field.placeholder}
        placeholderTextColor={ink.quiet}
        {...field}
        onFocus={(event) => {
          setIsFocused(true)
          field.onFocus?.(event)
        }}
        onBlur={(event) => {
          setIsFocused(false)
          field.onBlur?.(event)
        }}
        style={[styles.field, isFocused && styles.focused, !!error && styles.wrong, style]}
      />
      {error ? <MyText text={error} addSize={-2} style={styles.error} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 4 },
  label: { color: ink.quiet, lineHeight: 20 },
  field: {
    ...fieldLook,
    minHeight: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: ground.border,
    borderRadius: radius.medium,
    backgroundColor: ground.card,
    fontSize: Typography.FONT_SIZE_16,
  },
  focused: { borderColor: ink.action },
  wrong: { borderColor: tones.bad.color },
  error: { color: readable(tones.bad.color) },
})
