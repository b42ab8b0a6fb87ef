import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Colors } from '@/foundation/theme/colors'

type Props = {
  /** From 0 to 1. */
  share: number
  color?: string
  style?: StyleProp<ViewStyle>
}

export const ProgressBar = ({ share, color = Colors.PRIMARY, style }: Props) => (
  <View
    role="progressbar"
    aria-label="Tiến độ"
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(share * 100)}
    style={[styles.bar, style]}
  >
    <View style={[styles.done, { width: `${share * 100}%`, backgroundColor: color }]} />
  </View>
)

const styles = StyleSheet.create({
  bar: { overflow: 'hidden', borderRadius: 5, backgroundColor: Colors.NEUTRALS_GRAY_4 },
  done: { height: '100%', borderRadius: 5 },
})
