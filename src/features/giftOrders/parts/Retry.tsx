import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'

/** A link to try again, for below the text that a part of the form couldn't be loaded. */
export const Retry = ({ onPress }: { onPress: () => void }) => (
  <TouchableDebounce onPress={onPress} style={styles.area}>
    <MyText text="Vui lòng thử lại" category="button" style={styles.text} />
  </TouchableDebounce>
)

const styles = StyleSheet.create({
  // As high as a thumb needs, without making the card higher.
  area: { minHeight: HIT_AREA, justifyContent: 'center', marginVertical: -12 },
  text: { color: ink.action, textAlign: 'center', textDecorationLine: 'underline' },
})
