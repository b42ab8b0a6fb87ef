import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { ErrorLine } from './ErrorLine'

type SelectRow = {
  /** Stands in front of the value. */
  name: string
  /** In place of the name, where the value speaks for itself. */
  icon?: PictureName
  value?: string
  /** Stands alone until something is chosen. */
  placeholder?: string
  /** The choice above is still missing. */
  isDisabled?: boolean
  msgError?: string
  onPress: () => void
}

/** A few choices that belong together, below each other in one frame: an area, a day and its hour. */
export const SelectRows = ({ rows }: { rows: readonly SelectRow[] }) => (
  <View style={styles.frame}>
    {rows.map(({ name, icon, value, placeholder = name, isDisabled, msgError, onPress }, place) => (
      <View key={name} style={place > 0 && styles.line}>
        <TouchableDebounce
          accessibilityLabel={`${name}, ${value || placeholder}`}
          disabled={isDisabled}
          // It opens a sheet, which opens once however often it is pressed.
          debounceTime={0}
          onPress={onPress}
          style={[styles.row, isDisabled && styles.disabled]}
        >
          {icon ? <Picture name={icon} size={20} color={ink.quiet} /> : null}
          {value && !icon ? <MyText text={name} category="regular.sub.headline" style={styles.name} /> : null}
          <MyText
            text={value || placeholder}
            category="regular.sub.headline"
            numberOfLines={2}
            style={[styles.value, value ? !icon && styles.atEnd : styles.none]}
          />
          <Picture name="ic_down" size={16} color={ink.quiet} />
        </TouchableDebounce>
        <View style={[styles.error, !!msgError && styles.shown]}>
          <ErrorLine isShown={!!msgError} text={msgError} gap={0} />
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: Colors.NEUTRALS_800,
    backgroundColor: ground.card,
  },
  line: { borderTopWidth: 1, borderTopColor: ground.line },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  name: { color: ink.quiet, lineHeight: 22 },
  value: { flex: 1, color: ink.strong, lineHeight: 22 },
  atEnd: { textAlign: 'right' },
  none: { color: ink.quiet },
  disabled: { opacity: 0.5 },
  error: { paddingHorizontal: 16 },
  shown: { paddingBottom: 12 },
})
