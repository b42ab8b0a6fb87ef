import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture, type PictureName } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'

type ControlProps = { picture: PictureName; text: string; onPress: () => void }

const Control = ({ picture, text, onPress }: ControlProps) => (
  <TouchableDebounce accessibilityLabel={text} onPress={onPress} style={styles.control}>
    <Picture name={picture} size={20} color={ink.action} />
    <MyText text={text} category="body.2" style={styles.text} />
  </TouchableDebounce>
)

type SelectionBarProps = { isAll: boolean; onDelete: () => void; onToggleAll: () => void }

/** Above the notifications while some are chosen. */
export const SelectionBar = ({ isAll, onDelete, onToggleAll }: SelectionBarProps) => (
  <View style={styles.bar}>
    <Control picture="ic_remove_new" text="Xoá" onPress={onDelete} />
    <Control picture="ic_list_checkmark" text={isAll ? 'Bỏ chọn' : 'Chọn tất cả'} onPress={onToggleAll} />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: 24,
    paddingHorizontal: SCREEN_MARGIN,
    borderBottomWidth: 1,
    borderBottomColor: ground.line,
    backgroundColor: ground.card,
  },
  control: { height: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { color: ink.action },
  off: { opacity: 0.5 },
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** Ends the choice, unless all are chosen. */
export const RedoDeleteItem = (props: { selectAllItem: () => void; allItem?: boolean }) => (
  <TouchableDebounce
    disabled={props.allItem}
    onPress={() => props.selectAllItem()}
    style={[styles.control, props.allItem && styles.off]}
  >
    <MyText text="Xong" category="body.2" style={styles.text} />
  </TouchableDebounce>
)
