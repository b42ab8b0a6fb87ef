import { ButtonRow } from '@/components/buttons/ButtonRow'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import { getInfoUser } from '@/foundation/utils/customer'
import type { CustomError } from '@/network/errors'
import { failureOf } from '../reviewRules'

type ReviewResultProps = {
  isVisible: boolean
  /** Why the review was not accepted. Without it the customer is thanked. */
  error?: CustomError
  productName: string
  /** Products of a list have shorter thanks, after which the customer goes on with the next one. */
  isInList: boolean
  onClose: () => void
  onResend: () => void
  /** Leaves the review as it is. */
  onSkip: () => void
  onLeave: () => void
  onOpenRules: () => void
}

/** How sending a review has ended. */
export function ReviewResult({ isVisible, error, isInList, onClose, ...props }: ReviewResultProps) {
  const card = { isVisible, onClose }
  const say = (text: string) => (isInList ? text : text.toUpperCase())
  if (error) {
    const { canResend, ...failure } = failureOf(error)
    return (
      <ResultCard
        {...card}
        {...failure}
        buttons={
          canResend ? (
            <VudiverButton text={say('Gửi lại đánh giá')} onPress={props.onResend} />
          ) : (
            <ButtonRow>
              <VudiverButton type="gray" text={say('Bỏ qua')} onPress={props.onSkip} />
              <VudiverButton text={say('Chỉnh sửa')} onPress={onClose} />
            </ButtonRow>
          )
        }
      />
    )
  }
  if (isInList) {
    const gender = getInfoUser().gender.toLowerCase()
    return (
      <ResultCard
        {...card}
        icon="ic_success"
        text={`Cảm ơn ${gender} đã chia sẻ cảm nhận để mọi người dễ lựa chọn sản phẩm hơn!`}
        buttons={<VudiverButton text={say('Đóng')} onPress={props.onLeave} />}
      />
    )
  }
  return (
    <ResultCard
      {...card}
      icon="ic_success"
      title="Cảm ơn bạn đã đánh giá sản phẩm"
      buttons={<VudiverButton text={say('Đóng')} onPress={onClose} />}
    >
      <MyText
        text={`Đánh giá của bạn về ${props.productName} sẽ được duyệt trong 24h nếu phù hợp với `}
        category="regular.sub.headline"
        style={{ color: ink.plain, lineHeight: 22 }}
      >
        <MyText
          text="quy định đánh giá"
          category="regular.sub.headline"
          accessibilityRole="link"
          style={{ color: ink.action }}
          onPress={props.onOpenRules}
        />
      </MyText>
    </ResultCard>
  )
}
