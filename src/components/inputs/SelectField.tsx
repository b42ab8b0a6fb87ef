import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { FieldFrame, frameStyle } from './FieldFrame'

type SelectFieldProps = {
  title: string
  /** What is chosen; the placeholder shows while it is empty. */
  value?: string
  placeholder: string
  onPress: () => void
  isRequired?: boolean
  msgError?: string
  /** At the right end; an arrow when absent. */
  icon?: PictureName
  /** Shows a pencil in place of the arrow, for a value that is edited, not picked from a list. */
  isEdited?: boolean
}

/** Looks like `Input`, and opens a list instead of the keyboard. */
export const SelectField = ({
  title,
  value,
  placeholder,
  onPress,
  isRequired,
  msgError,
  icon = 'ic_down',
  isEdited,
}: SelectFieldProps) => (
  <FieldFrame
    title={title}
    isRequired={isRequired}
    look={{ category: 'regular.sub.headline', style: { color: Colors.NEUTRALS_400 } }}
    labelStyle={styles.label}
    isError={!!msgError}
    msgError={msgError}
    errorLines={2}
  >
    <TouchableDebounce
      accessibilityLabel={`${title}, ${value || placeholder}`}
      onPress={onPress}
      style={[styles.box, frameStyle(!!msgError, false)]}
    >
      <MyText
        text={value || placeholder}
        category="body.1"
        numberOfLines={1}
        style={[styles.value, !value && styles.placeholder]}
      />
      {isEdited ? (
        <Picture name="ic_edit_input_new" size={16} color={Colors.BLUE_400} />
      ) : (
        <Picture name={icon} size={icon === 'ic_down' ? 16 : 20} color={ink.quiet} />
      )}
    </TouchableDebounce>
  </FieldFrame>
)

const styles = StyleSheet.create({
  label: { minHeight: 30, paddingVertical: 6 },
  box: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  value: { flex: 1, color: ink.strong },
  placeholder: { color: Colors.DIM_GRAY109 },
})
