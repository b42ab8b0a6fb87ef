import { StyleSheet } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

const button = { height: 50, borderRadius: radius.medium } as const

const styles = StyleSheet.create({
  red: { ...button, backgroundColor: Colors.SEMANTIC_RED },
  outlined: { ...button, borderWidth: 1, borderColor: Colors.NEUTRALS_700, backgroundColor: Colors.WHITE },
  onRed: { color: Colors.WHITE },
})

/**
 * Looks of an alert that asks before something is deleted: "yes" is red and at the left, "no" is plain and at the
 * right.
 */
export const riskAtLeft = {
  cancelButtonStyle: styles.red,
  cancelButtonTextStyle: styles.onRed,
  confirmButtonStyle: styles.outlined,
}
