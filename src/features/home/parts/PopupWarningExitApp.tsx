import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'

type ExitProps = {
  /** How the app addresses the customer. */
  gender: string
  visible: boolean
  onPressCancleButton: () => void
  onPressConfirmButton: () => void
  onModalHide?: () => void
}

type AnswerProps = { text: string; onPress: () => void }

const Answer = ({ text, onPress }: AnswerProps) => (
  <TouchableDebounce onPress={onPress} style={styles.button}>
    <MyText text={text} category="button" style={styles.buttonText} />
  </TouchableDebounce>
)

/** Asks whether to close the app. The back key says no. */
export const PopupWarningExitApp = memo(function PopupWarningExitApp(props: ExitProps) {
  const { gender, visible, onPressCancleButton, onPressConfirmButton, onModalHide } = props
  const { bottom } = useInsets()
  return (
    <BaseModal
      isVisible={visible}
      animationIn="zoomInDown"
      animationOut="zoomOutUp"
      animationInTiming={600}
      animationOutTiming={600}
      backdropOpacity={0.5}
      backdropTransitionInTiming={200}
      backdropTransitionOutTiming={200}
      hideModalContentWhileAnimating
      label="Zelvano"
      onBackButtonPress={onPressCancleButton}
      onModalHide={onModalHide}
      style={[styles.area, { paddingBottom: bottom }]}
    >
      <View style={styles.card}>
        <MyText text="Zelvano" category="h5" style={styles.title} />
        <MyText text={`${gender} có muốn đóng ứng dụng không?`} category="body.2" style={styles.question} />
        <View style={styles.buttons}>
          <Answer text="không" onPress={onPressCancleButton} />
          <Answer text="Có" onPress={onPressConfirmButton} />
        </View>
      </View>
    </BaseModal>
  )
})

const styles = StyleSheet.create({
  area: { flex: 1, margin: 0, justifyContent: 'center', paddingHorizontal: SCREEN_MARGIN },
  card: { width: '100%', padding: 16, borderRadius: 18, backgroundColor: Colors.WHITE, ...shadow.floating },
  title: { color: ink.strong },
  question: { marginTop: 8, color: ink.plain, lineHeight: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 24 },
  button: {
    minWidth: HIT_AREA,
    height: HIT_AREA,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  buttonText: { color: ink.action, textTransform: 'uppercase' },
})
