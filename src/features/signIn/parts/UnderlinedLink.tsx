import { StyleSheet } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { HIT_AREA } from '@/foundation/theme/shape'

/** A link for the few customers who don't want the main button. */
export const UnderlinedLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableDebounce accessibilityRole="link" accessibilityLabel={text} onPress={onPress} style={styles.area}>
    <MyText text={text} category="regular.sub.headline" style={styles.text} />
  </TouchableDebounce>
)

const styles = StyleSheet.create({
  area: { minHeight: HIT_AREA, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  text: { color: Colors.NEUTRALS_200, textDecorationLine: 'underline', textAlign: 'center' },
})
