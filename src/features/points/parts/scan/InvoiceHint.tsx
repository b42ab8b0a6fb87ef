import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'

/** The lines of the receipt, in parts of its width. */
const LINES = [0.5, 0.8, 0.7, 0.8, 0.6]

/** Stands where the camera was while the customer types. */
export const InvoiceHint = ({ onPressScan }: { onPressScan: () => void }) => (
  <View style={styles.place}>
    <View style={styles.receipt}>
      {LINES.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a drawing
        <View key={index} style={[styles.line, { width: `${part * 100}%` }]} />
      ))}
      <Picture name="ic_input_qrcode" size={20} color={Colors.NEUTRALS_100} />
    </View>
    <MyText text="Tìm mã QR ở cuối hoá đơn" category="body.1" style={styles.text} />
    <TouchableDebounce activeOpacity={pressedOpacity.filled} style={styles.button} onPress={onPressScan}>
      <Picture name="ic_scan_line" size={20} color={Colors.YELLOW_50} />
      <MyText text="Quét QR" typeFont="bold" style={styles.label} />
    </TouchableDebounce>
  </View>
)

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: 32 },
  receipt: {
    width: 70,
    height: 100,
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 8,
    borderWidth: 1,
    borderRadius: radius.small,
    borderColor: Colors.NEUTRALS_GRAY_5,
    backgroundColor: Colors.WHITE,
  },
  line: { height: 4, borderRadius: 2, backgroundColor: Colors.NEUTRALS_GRAY_5 },
  text: { marginTop: 16, color: Colors.NEUTRALS_200 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    width: '40%',
    height: 50,
    marginTop: 24,
    borderRadius: radius.large,
    backgroundColor: Colors.PRIMARY,
  },
  label: { color: Colors.YELLOW_50 },
})
