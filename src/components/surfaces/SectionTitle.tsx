import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'

type SectionTitleProps = {
  title: string
  /** At the right, such as "Xem thêm". */
  action?: string
  onPressAction?: () => void
}

/** The head of a list or of a group of cards. */
export const SectionTitle = ({ title, action, onPressAction }: SectionTitleProps) => (
  <View style={styles.row}>
    <MyText text={title} category="h6" numberOfLines={2} accessibilityRole="header" style={styles.title} />
    {action ? (
      <TouchableDebounce debounceTime={0} onPress={onPressAction} style={styles.action}>
        <MyText text={action} category="button" style={styles.actionText} />
      </TouchableDebounce>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, color: ink.strong, lineHeight: 26 },
  // As high as a thumb needs, without moving the title.
  action: { height: HIT_AREA, justifyContent: 'center', marginVertical: -9 },
  actionText: { color: ink.action },
})
