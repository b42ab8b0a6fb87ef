import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { TOOLTIP_STATE } from '@/foundation/constants/tables'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

const { STEP2, STEP3 } = TOOLTIP_STATE

type TooltipContentProps = {
  content?: string
  actionNext: () => void
  actionCancel: () => void
}

/** One stop of the tour through the home tab: its text, and the buttons that lead back and on. */
export function TooltipContentHomeUtil({ content = '', actionNext, actionCancel }: TooltipContentProps) {
  const step = useAppSelector((state) => state.homeReducer.toolTipState.toolTip)
  return (
    <View>
      <MyText text={content} category="subtitle.1" style={styles.text} />
      <View style={styles.buttons}>
        <TouchableDebounce hitSlop={10} onPress={actionCancel} style={styles.button}>
          <MyText
            text={step === STEP2 || step === STEP3 ? 'Quay lại' : 'Bỏ qua'}
            category="button"
            style={styles.buttonText}
          />
        </TouchableDebounce>
        <TouchableDebounce hitSlop={10} onPress={actionNext} style={styles.button}>
          <MyText
            text={step === STEP3 ? 'Kết thúc' : 'Tiếp theo'}
            category="button"
            style={styles.buttonText}
          />
          <Picture name="ic_back" size={8} color={Colors.WHITE} style={styles.forward} />
        </TouchableDebounce>
      </View>
      <Picture name="ic_right_arrow" size={32} color={Colors.WHITE} style={styles.pointer} />
    </View>
  )
}

const styles = StyleSheet.create({
  text: { color: Colors.WHITE, lineHeight: 24 },
  buttons: { flexDirection: 'row', marginVertical: 24 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    minHeight: 24,
    borderRadius: radius.medium,
  },
  buttonText: { color: Colors.WHITE, textTransform: 'uppercase' },
  forward: { transform: [{ rotate: '180deg' }] },
  pointer: { alignSelf: 'center', transform: [{ rotate: '90deg' }] },
})
