import type { Ref } from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native'
import { BareField } from '@/components/inputs/BareField'
import { fieldStyles } from '@/components/inputs/textField'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { Typography } from '@/foundation/theme/typography'

type MyTextInputProps = TextInputProps & {
  onlyNumber?: boolean
  /** With `onlyNumber`: shows ten digits as a phone number in groups. */
  displayFormatFone?: boolean
  /** In place of `style` while the text is empty. */
  placeholderStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<TextStyle>
  newRef?: Ref<TextInput>
}

function textOf(typed: string, onlyNumber?: boolean, inGroups?: boolean): string {
  if (!onlyNumber) return typed
  const digits = typed.replace(/\D/g, '')
  return inGroups ? digits.replace(/^(\d{4})(\d{3})(\d{3})$/, '$1 $2 $3') : digits
}

/** An underlined field. */
export function MyTextInput({
  onlyNumber,
  displayFormatFone,
  placeholderStyle,
  placeholderTextColor = Colors.NEUTRALS_600,
  containerStyle,
  newRef,
  value,
  onChangeText,
  style,
  ...field
}: MyTextInputProps) {
  return (
    <View>
      <BareField
        accessibilityLabel={field.placeholder}
        {...field}
        ref={newRef}
        value={value}
        underlineColorAndroid={Colors.TRANSPARENT}
        placeholderTextColor={placeholderTextColor}
        onChangeText={(typed) => onChangeText?.(textOf(typed, onlyNumber, displayFormatFone))}
        style={[
          fieldStyles.bare,
          styles.face,
          containerStyle,
          styles.field,
          value ? style : placeholderStyle,
        ]}
      />
      <View style={styles.line} />
    </View>
  )
}

const styles = StyleSheet.create({
  face: { fontFamily: Typography.FONT_FAMILY_REGULAR, color: Colors.NEUTRALS_100 },
  field: { fontSize: Mixins.scaleFont(18), height: Mixins.verticalScale(48) },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 1,
    backgroundColor: Colors.LIGHT_SILVER,
  },
})
