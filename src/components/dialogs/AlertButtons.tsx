import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'

export type AlertButtonsProps = {
  /** If only one of these two is true, that button stands alone, in full width. */
  onlyConfirm?: boolean
  onlyCancel?: boolean
  actionContainerStyle?: StyleProp<ViewStyle>
  cancelText?: string
  cancelButtonStyle?: StyleProp<ViewStyle>
  cancelButtonTextStyle?: StyleProp<TextStyle>
  onCancelPressed?: () => void
  confirmText?: string
  confirmButtonStyle?: StyleProp<ViewStyle>
  confirmButtonTextStyle?: StyleProp<TextStyle>
  onConfirmPressed?: () => void
}

type AlertButtonProps = {
  text: string
  width: '48%' | '100%'
  isSmall: boolean
  style: StyleProp<ViewStyle>
  textStyle: StyleProp<TextStyle>
  onPress?: () => void
}

/** In letters. Longer labels are drawn smaller, so that they aren't cut. */
const FITS = { half: 12, full: 26 }

function AlertButton({ text, width, isSmall, style, textStyle, onPress }: AlertButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      activeOpacity={pressedOpacity.filled}
      onPress={() => onPress?.()}
      style={[styles.button, style, { width }]}
    >
      <MyText
        text={text}
        category="bold.body"
        numberOfLines={1}
        style={[styles.label, isSmall && styles.smallLabel, textStyle]}
      />
    </TouchableOpacity>
  )
}

/** A press only calls the handler. The code that shows the alert closes it. */
export function AlertButtons(props: AlertButtonsProps) {
  const { onlyConfirm, onlyCancel } = props
  const isSingle = !onlyConfirm !== !onlyCancel
  const width = isSingle ? '100%' : '48%'
  const cancelText = props.cancelText ?? 'Huỷ'
  const confirmText = props.confirmText ?? 'Xác nhận'
  const isSmall = isSingle
    ? (onlyConfirm ? confirmText : cancelText).length > FITS.full
    : Math.max(confirmText.length, cancelText.length) > FITS.half
  return (
    <View style={[styles.row, props.actionContainerStyle]}>
      {isSingle && onlyConfirm ? null : (
        <AlertButton
          text={cancelText}
          width={width}
          isSmall={isSmall}
          style={props.cancelButtonStyle ?? styles.cancel}
          textStyle={props.cancelButtonTextStyle ?? (props.cancelButtonStyle ? undefined : styles.onGrey)}
          onPress={props.onCancelPressed}
        />
      )}
      {isSingle && onlyCancel ? null : (
        <AlertButton
          text={confirmText}
          width={width}
          isSmall={isSmall}
          style={props.confirmButtonStyle ?? styles.confirm}
          textStyle={props.confirmButtonTextStyle ?? (props.confirmButtonStyle ? undefined : styles.onYellow)}
          onPress={props.onConfirmPressed}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { marginTop: 24, width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  button: { minWidth: 48, alignItems: 'center', justifyContent: 'center' },
  cancel: { height: 50, borderRadius: radius.medium, backgroundColor: Colors.NEUTRALS_GRAY_6 },
  confirm: { height: 50, borderRadius: radius.medium, backgroundColor: Colors.PRIMARY },
  label: { color: Colors.WHITE, paddingHorizontal: 8, textAlign: 'center' },
  // On the smallest phones "Quên mật khẩu" would be cut.
  smallLabel: { fontSize: 14, paddingHorizontal: 6 },
  onYellow: { color: Colors.YELLOW_50 },
  onGrey: { color: Colors.NEUTRALS_200 },
})
