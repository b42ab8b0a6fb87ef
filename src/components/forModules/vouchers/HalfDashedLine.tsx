import { StyleSheet, View } from 'react-native'
import { type DashedLineProps, Dashes } from '@/components/vouchers/DashedLine'
import { Colors } from '@/foundation/theme/colors'

type HalfDashedLineProps = DashedLineProps & {
  /** The side of the notch in each dash; any other value draws none. */
  position?: string
  /** The length of the whole line, also of a horizontal one. */
  height?: number
}

/** The perforated edge of a ticket: dashes with a half circle in each. */
export const HalfDashedLine = ({ position = 'left', height = 120, ...line }: HalfDashedLineProps) => (
  <Dashes {...line} length={height} dashStyle={[styles.dash, line.dashStyle]}>
    {position === 'left' || position === 'right' ? <View style={[styles.notch, styles[position]]} /> : null}
  </Dashes>
)

const styles = StyleSheet.create({
  dash: { opacity: 0.8 },
  notch: { width: 2, height: 4, opacity: 0.2, backgroundColor: Colors.GRAY_C9C },
  left: { borderTopLeftRadius: 2, borderBottomLeftRadius: 2 },
  right: { borderTopRightRadius: 2, borderBottomRightRadius: 2 },
})
