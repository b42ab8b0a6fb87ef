import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'

/** Deletes the chosen services or cancels a booking. The screen asks the customer first. */
export const RemoveButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableDebounce onPress={onPress} style={styles.button}>
    <Picture name="ic_remove_new" size={16} color={RED} />
    <MyText text={text} category="button" style={styles.text} />
  </TouchableDebounce>
)

const RED = readable(Colors.SEMANTIC_RED)
const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderRadius: radius.large,
    borderColor: RED,
  },
  text: { color: RED },
})
