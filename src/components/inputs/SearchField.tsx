import { StyleSheet, type TextInputProps, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { BareField } from './BareField'
import { PressIcon } from './PressIcon'
import { fieldStyles, plainEntry } from './textField'

type SearchFieldProps = Omit<TextInputProps, 'style'> & {
  value: string
  onChangeText: (text: string) => void
}

/** Narrows the list below it. */
export const SearchField = ({
  value,
  onChangeText,
  placeholder = 'Tìm kiếm',
  ...field
}: SearchFieldProps) => (
  <View style={styles.box}>
    <Picture name="ic_search" size={20} color={ink.quiet} />
    <BareField
      {...plainEntry}
      accessibilityLabel={placeholder}
      returnKeyType="search"
      {...field}
      placeholder={placeholder}
      placeholderTextColor={ink.quiet}
      value={value}
      onChangeText={onChangeText}
      style={[fieldStyles.bare, fieldStyles.text, styles.field]}
    />
    {value ? (
      <PressIcon
        name="ic_clear"
        size={18}
        color={Colors.NEUTRALS_500}
        label="Xoá nội dung"
        isTabStop={false}
        onPress={() => onChangeText('')}
      />
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  box: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: radius.medium,
    backgroundColor: ground.sunken,
  },
  field: { flex: 1, height: '100%' },
})
