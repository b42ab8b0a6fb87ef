import { StyleSheet } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

const button = { height: 50, borderRadius: radius.medium } as const

const styles = StyleSheet.create({
  red: { ...button, backgroundColor: Colors.SEMANTIC_RED },
  outlined: { ...button, borderWidth: 1, borderColor: Colors.NEUTRALS_700, backgroundColor: Colors.WHITE },
  onRed: { color: Colors.WHITE },
})

/** For an alert whose left button takes something away, and whose right one leaves all as it is. */
export const riskAtLeft = {
  cancelButtonStyle: styles.red,
  cancelButtonTextStyle: styles.onRed,
  confirmButtonStyle: styles.outlined,
}
