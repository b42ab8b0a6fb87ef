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
  /** One flag alone leaves one button, full width. */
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
  style: StyleProp<ViewStyle>
  textStyle: StyleProp<TextStyle>
  onPress?: () => void
}

/** Labels from here on shrink before they are cut. */
const LONG_LABEL = { half: 12, full: 26 }

function AlertButton({ text, width, style, textStyle, onPress }: AlertButtonProps) {
  const isLong = text.length > (width === '48%' ? LONG_LABEL.half : LONG_LABEL.full)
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
        style={[styles.label, isLong && styles.longLabel, textStyle]}
      />
    </TouchableOpacity>
  )
}

/** A press closes nothing: that is up to whoever shows the alert. */
export function AlertButtons(props: AlertButtonsProps) {
  const { onlyConfirm = false, onlyCancel = false } = props
  const isSingle = onlyConfirm !== onlyCancel
  const width = isSingle ? '100%' : '48%'
  return (
    <View style={[styles.row, props.actionContainerStyle]}>
      {isSingle && onlyConfirm ? null : (
        <AlertButton
          text={props.cancelText ?? 'Huỷ'}
          width={width}
          style={props.cancelButtonStyle ?? styles.cancel}
          textStyle={props.cancelButtonTextStyle}
          onPress={props.onCancelPressed}
        />
      )}
      {isSingle && onlyCancel ? null : (
        <AlertButton
          text={props.confirmText ?? 'Xác nhận'}
          width={width}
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
  longLabel: { fontSize: 14 },
  onYellow: { color: Colors.YELLOW_50 },
})
