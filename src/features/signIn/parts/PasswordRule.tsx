import { StyleSheet, View } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { isGoodPassword, passwordRule } from '../passwordRules'

/** The rule for new passwords. It turns green as soon as the typed one keeps it. */
export function PasswordRule({ password }: { password: string }) {
  const isKept = isGoodPassword(password)
  const color = isKept ? Colors.SEMANTIC_GREEN : Colors.NEUTRALS_500
  return (
    <View style={styles.row}>
      <Picture name={isKept ? 'ic_success' : 'ic_info_circle'} size={16} color={isKept ? undefined : color} />
      <MyText text={passwordRule()} category="body.2" numberOfLines={2} style={[styles.text, { color }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginVertical: 12 },
  text: { flexShrink: 1, textAlign: 'center', lineHeight: 20 },
})
