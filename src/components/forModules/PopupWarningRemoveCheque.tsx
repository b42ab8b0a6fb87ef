import { memo } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { pressedOpacity, radius } from '@/foundation/theme/shape'

export type PopupWarningRemoveChequeProps = {
  visible?: boolean
  strQuestion?: string
  onPressCancleButton?: () => void
  onPressConfirmButton?: () => void
  onBackButtonPress?: () => void
  onModalHide?: () => void
}

type AnswerProps = { text: string; background: string; color: string; onPress?: () => void }

const Answer = ({ text, background, color, onPress }: AnswerProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={text}
    activeOpacity={pressedOpacity.filled}
    onPress={() => onPress?.()}
    style={[styles.button, { backgroundColor: background }]}
  >
    <MyText text={text} category="button" style={[styles.label, { color }]} />
  </TouchableOpacity>
)

/** A question with the answers yes and no. It stays until its owner hides it. */
export const PopupWarningRemoveCheque = memo(function PopupWarningRemoveCheque({
  visible,
  strQuestion,
  onPressCancleButton,
  onPressConfirmButton,
  onBackButtonPress,
  onModalHide,
}: PopupWarningRemoveChequeProps) {
  return (
    <BaseModal
      isVisible={visible}
      animationInTiming={450}
      animationOutTiming={450}
      backdropColor={Colors.BLACK}
      backdropOpacity={0.7}
      hideModalContentWhileAnimating
      onBackButtonPress={onBackButtonPress}
      onModalHide={onModalHide}
      label={strQuestion}
      style={styles.area}
    >
      <View style={styles.card}>
        <MyText text={strQuestion} category="subtitle.1" style={styles.question} />
        <View style={styles.row}>
          <Answer
            text="Không"
            background={Colors.NEUTRALS_GRAY_6}
            color={Colors.NEUTRALS_200}
            onPress={onPressCancleButton}
          />
          <Answer
            text="Có"
            background={Colors.PRIMARY}
            color={Colors.SECONDARY_BLUE_400}
            onPress={onPressConfirmButton}
          />
        </View>
      </View>
    </BaseModal>
  )
})

const styles = StyleSheet.create({
  area: { paddingHorizontal: 16 },
  card: { width: '100%', padding: 24, borderRadius: radius.medium, backgroundColor: Colors.WHITE },
  question: { color: Colors.SECONDARY_BLUE_400, textAlign: 'center', lineHeight: 23 },
  row: { marginTop: 24, flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingVertical: 12, borderRadius: radius.medium, alignItems: 'center' },
  label: { textTransform: 'uppercase' },
})
