import type { Ref } from 'react'
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { BareField } from '@/components/inputs/BareField'
import { fieldStyles, plainEntry } from '@/components/inputs/textField'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { Typography } from '@/foundation/theme/typography'

type LoginInputProps = TextInputProps & {
  titleHeader?: string
  styleHeader?: StyleProp<TextStyle>
  styleContainer?: StyleProp<ViewStyle>
  /** Added while the text is empty. */
  placeholderStyle?: StyleProp<TextStyle>
  newRef?: Ref<TextInput>
  isEdit?: boolean
  onPressEdit?: () => void
  /** A press anywhere on the field calls `actionTouchAllView`; nothing can be typed. */
  isTouchableAllView?: boolean
  actionTouchAllView?: () => void
}

const REACH = 8

/** A field with centred text over a hairline. */
export function LoginInput({
  titleHeader,
  styleHeader,
  styleContainer,
  placeholderStyle,
  newRef,
  isEdit,
  onPressEdit,
  isTouchableAllView,
  actionTouchAllView,
  value,
  onChangeText,
  placeholderTextColor,
  style,
  ...field
}: LoginInputProps) {
  return (
    <View style={styleContainer}>
      <MyText text={titleHeader} typeFont="bold" addSize={2} style={[styles.header, styleHeader]} />
      <View style={styles.room}>
        <BareField
          accessibilityLabel={titleHeader}
          {...field}
          {...plainEntry}
          placeholderTextColor={placeholderTextColor ?? plainEntry.placeholderTextColor}
          ref={newRef}
          value={value}
          onChangeText={onChangeText}
          style={[fieldStyles.bare, styles.field, style, value ? undefined : placeholderStyle]}
        />
        {isTouchableAllView ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={titleHeader}
            activeOpacity={1}
            hitSlop={{ top: 25, bottom: 5 }}
            onPress={actionTouchAllView}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </View>
      <View style={styles.hairline} />
      {isEdit ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Chỉnh sửa"
          activeOpacity={0.7}
          hitSlop={REACH}
          onPress={onPressEdit}
          style={styles.edit}
        >
          <TouchRoom reach={REACH} />
          <Picture name="ic_edit_input_new" size={Mixins.scale(22)} color={Colors.BLUE_400} />
        </TouchableOpacity>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: Mixins.scale(10) },
  room: { flexDirection: 'row' },
  field: {
    flex: 1,
    paddingVertical: 12,
    fontFamily: Typography.FONT_FAMILY_REGULAR,
    fontSize: 18,
    textAlign: 'center',
    color: Colors.NEUTRALS_100,
    paddingRight: Mixins.scale(28),
  },
  hairline: { width: '100%', height: StyleSheet.hairlineWidth, backgroundColor: Colors.PERANO },
  edit: {
    position: 'absolute',
    right: 0,
    bottom: Mixins.scale(10),
    width: Mixins.scale(28),
    height: Mixins.scale(28),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
