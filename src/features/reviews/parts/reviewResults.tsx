/** How sending a review has ended. */
import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { useCustomer } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import { failureOf } from '../reviewRules'

type ResultProps = {
  isVisible: boolean
  /** Why the review was not accepted. Without it the customer is thanked. */
  error?: CustomError
  touchHideModal: () => void
  resendData: () => void
  /** Called when the customer gives the review up. */
  onSkipPress: () => void
}

type RefusedProps = ResultProps & { error: CustomError; say?: (text: string) => string }

function Refused({ isVisible, error, touchHideModal, say = (text) => text, ...props }: RefusedProps) {
  const { canResend, ...failure } = failureOf(error)
  return (
    <ResultCard
      isVisible={isVisible}
      onClose={touchHideModal}
      {...failure}
      buttons={
        canResend ? (
          <VudiverButton text={say('Gửi lại đánh giá')} onPress={props.resendData} />
        ) : (
          <ButtonRow>
            <VudiverButton type="gray" text={say('Bỏ qua')} onPress={props.onSkipPress} />
            <VudiverButton text={say('Chỉnh sửa')} onPress={touchHideModal} />
          </ButtonRow>
        )
      }
    />
  )
}

type SingleProps = ResultProps & { productName: string; onViewPolicyPress: () => void }

export const PopupSubmitReviewResult = ({ error, productName, onViewPolicyPress, ...props }: SingleProps) =>
  error ? (
    <Refused {...props} error={error} say={(text) => text.toUpperCase()} />
  ) : (
    <ResultCard
      isVisible={props.isVisible}
      onClose={props.touchHideModal}
      icon="ic_success"
      title="Cảm ơn bạn đã đánh giá sản phẩm"
      buttons={<VudiverButton text="ĐÓNG" onPress={props.touchHideModal} />}
    >
      <MyText
        text={`Đánh giá của bạn về ${productName} sẽ được duyệt trong 24h nếu phù hợp với `}
        category="regular.sub.headline"
        style={{ color: ink.plain, lineHeight: 22 }}
      >
        <MyText
          text="quy định đánh giá"
          category="regular.sub.headline"
          accessibilityRole="link"
          style={{ color: ink.action }}
          onPress={onViewPolicyPress}
        />
      </MyText>
    </ResultCard>
  )

/** Shorter thanks, after which the customer goes on with the next product of the list. */
export function PopupSubmitReviewResultList({
  error,
  onGoBack,
  ...props
}: ResultProps & { onGoBack: () => void }) {
  const { gender } = useCustomer()
  if (error) return <Refused {...props} error={error} />
  return (
    <ResultCard
      isVisible={props.isVisible}
      onClose={props.touchHideModal}
      icon="ic_success"
      text={`Cảm ơn ${gender.toLowerCase()} đã chia sẻ cảm nhận để mọi người dễ lựa chọn sản phẩm hơn!`}
      buttons={<VudiverButton text="Đóng" onPress={onGoBack} />}
    />
  )
}
