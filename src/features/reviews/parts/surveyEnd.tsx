/** How a survey ends: the button that sends it, and the thanks. */
import { StyleSheet } from 'react-native'
import { VudiverButton, type VudiverButtonProps } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { Colors } from '@/foundation/theme/colors'

type ButtonSubmitSurveyProps = Pick<VudiverButtonProps, 'text' | 'onPress' | 'containerStyle'> & {
  disabled?: boolean
}

/** Grey until every question has its answer. */
export const ButtonSubmitSurvey = ({ disabled, containerStyle, ...props }: ButtonSubmitSurveyProps) => (
  <VudiverButton
    {...props}
    disabled={disabled}
    textStyle={disabled && styles.restingText}
    containerStyle={[styles.button, disabled && styles.resting, containerStyle]}
  />
)

type PopupSubmitSurveySuccessProps = { isVisible: boolean; message: string; touchHideModal: () => void }

export const PopupSubmitSurveySuccess = ({
  isVisible,
  message,
  touchHideModal,
}: PopupSubmitSurveySuccessProps) => (
  <ResultCard
    isVisible={isVisible}
    icon="ic_success"
    text={message}
    buttons={<VudiverButton text="Đóng" onPress={touchHideModal} />}
    onClose={touchHideModal}
  />
)

const styles = StyleSheet.create({
  button: { minHeight: 52 },
  resting: { borderColor: Colors.NEUTRALS_900, backgroundColor: Colors.NEUTRALS_950, opacity: 1 },
  restingText: { color: Colors.NEUTRALS_500 },
})
