import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { Colors } from '@/foundation/theme/colors'

type PopupResultApplyPromotionProps = {
  isVisible: boolean
  type: 'success' | 'error'
  messageError?: string
  actionCloseButton: () => void
}

/** Says whether a voucher was accepted. */
export const PopupResultApplyPromotion = (props: PopupResultApplyPromotionProps) => {
  const { isVisible, type, messageError = '', actionCloseButton } = props
  const isError = type === 'error'
  return (
    <ResultCard
      isVisible={isVisible}
      icon={isError ? 'ic_warning' : 'ic_success'}
      title={`Áp dụng phiếu mua hàng ${isError ? 'thất bại' : 'thành công'}`}
      color={isError ? Colors.SECONDARY_BLUE_400 : Colors.SEMANTIC_GREEN}
      text={isError ? messageError : undefined}
      onClose={actionCloseButton}
      buttons={<VudiverButton text="ĐÓNG" onPress={actionCloseButton} />}
    />
  )
}

type PopupErrorGetPromotionByIDStep1Props = {
  isVisible: boolean
  title: string
  touchHideModal: () => void
  actionCloseButton: () => void
  actionRetryButton: () => void
}

/** Shown when the promotions of the catalogue couldn't be read. */
export const PopupErrorGetPromotionByIDStep1 = (props: PopupErrorGetPromotionByIDStep1Props) => (
  <ResultCard
    isVisible={props.isVisible}
    icon="ic_warning"
    title={props.title}
    color={Colors.SECONDARY_BLUE_400}
    onClose={props.touchHideModal}
    buttons={
      <ButtonRow>
        <VudiverButton type="gray" text="ĐÓNG" onPress={props.actionCloseButton} />
        <VudiverButton text="THỬ LẠI" onPress={props.actionRetryButton} />
      </ButtonRow>
    }
  />
)
