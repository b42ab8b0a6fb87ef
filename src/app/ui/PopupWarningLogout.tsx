import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { MODAL_MAX_STANDARD_WIDTH, width } from '@/foundation/utils/device'

export type PopupWarningLogoutProps = {
  visible?: boolean
  onPressConfirmButton: () => void
  onPressCancleButton: () => void
  onModalHide?: () => void
  onBackButtonPress?: () => void
}

type ChoiceProps = { text: string; background: string; color: string; onPress: () => void }

const Choice = ({ text, background, color, onPress }: ChoiceProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={text}
    activeOpacity={pressedOpacity.filled}
    style={[styles.button, { backgroundColor: background }]}
    onPress={onPress}
  >
    <MyText text={text} category="bold.sub.headline" style={[styles.label, { color }]} />
  </TouchableOpacity>
)

/** Asks whether the customer really wants to sign out. */
export function PopupWarningLogout(props: PopupWarningLogoutProps) {
  const question = `${useCustomer().gender} muốn đăng xuất khỏi ứng dụng phải không?`
  return (
    <BaseModal
      isVisible={props.visible}
      animationIn="zoomInDown"
      animationInTiming={600}
      backdropTransitionInTiming={200}
      backdropOpacity={0.5}
      onModalHide={props.onModalHide}
      onBackButtonPress={props.onBackButtonPress}
      label={question}
      style={styles.area}
    >
      <View style={styles.card}>
        <CloseButtonNew onClosePressed={props.onPressCancleButton} style={styles.close} />
        <Picture name="ic_question" size={100} />
        <MyText text={question} category="bold.body" style={styles.question} />
        <View style={styles.row}>
          <Choice
            text="Đăng xuất"
            background={Colors.SEMANTIC_RED}
            color={Colors.WHITE}
            onPress={props.onPressConfirmButton}
          />
          <Choice
            text="Hủy"
            background={Colors.NEUTRALS_GRAY_5}
            color={Colors.NEUTRALS_200}
            onPress={props.onPressCancleButton}
          />
        </View>
      </View>
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center' },
  card: {
    width: Math.min(width - 32, MODAL_MAX_STANDARD_WIDTH),
    padding: 24,
    alignItems: 'center',
    borderRadius: radius.medium,
    backgroundColor: Colors.WHITE,
  },
  close: { position: 'absolute', top: 16, right: 16, zIndex: 1 },
  question: { marginTop: 16, color: Colors.NEUTRALS_200, textAlign: 'center', lineHeight: 25 },
  row: { width: '100%', marginTop: 24, flexDirection: 'row', gap: 8 },
  button: {
    flex: 1,
    height: 50,
    borderRadius: radius.medium,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { textTransform: 'uppercase' },
})
