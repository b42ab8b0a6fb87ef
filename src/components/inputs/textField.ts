import { StyleSheet, type TextInputProps } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { Typography } from '@/foundation/theme/typography'

/** Names, numbers and passwords are typed as they are: nothing corrects or completes them. */
export const plainEntry = {
  spellCheck: false,
  autoCorrect: false,
  scrollEnabled: false,
  autoComplete: 'off',
  autoCapitalize: 'none',
  underlineColorAndroid: Colors.TRANSPARENT,
  numberOfLines: 1,
  placeholderTextColor: Colors.NEUTRALS_600,
} as const satisfies TextInputProps

/** What a screen reader says of a wrong field: in browsers that it is wrong, on phones the reason. */
export const errorState = (isError: boolean, msgError?: string) =>
  ({ 'aria-invalid': isError, accessibilityHint: isError ? msgError : undefined }) as TextInputProps

// A line height would cut the accents of Vietnamese capitals in some text fields.
const { lineHeight: _none, ...body } = Typography.REGULAR_BODY

export const fieldStyles = StyleSheet.create({
  /** The frame shows the focus; browsers would draw a second one. */
  bare: { outlineStyle: 'solid', outlineWidth: 0, margin: 0, padding: 0 },
  text: { ...body, color: Colors.NEUTRALS_100 },
  /** For several lines, whose accents would touch at the usual height. */
  lines: { ...body, color: Colors.NEUTRALS_100, lineHeight: 22 },
})
