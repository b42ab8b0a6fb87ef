import { BaseModal } from '@/components/dialogs/BaseModal'
import { HeaderNew } from '@/components/headers/HeaderNew'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'

type ReviewPolicyModalProps = { showModal: boolean; onPressDismiss: () => void; actionRetry: () => void }

const TITLE = 'Quy định viết đánh giá'

/** The rules of writing reviews, over the whole screen. The screen that opens it loads them. */
export function ReviewPolicyModal({ showModal, onPressDismiss, actionRetry }: ReviewPolicyModalProps) {
  const slot = useAppSelector((state) => state.reviewProductInAppReducer.getPolicyCommentData)
  return (
    <BaseModal
      isVisible={showModal}
      onBackButtonPress={onPressDismiss}
      label={TITLE}
      style={{ backgroundColor: Colors.NEUTRALS_GRAY_3 }}
    >
      <HeaderNew nameTitle={TITLE} onPressBack={onPressDismiss}>
        <BaseViewWithLoading
          {...requestProps(slot, actionRetry)}
          messageLoading="Đang tải quy định viết đánh giá"
        >
          <ScrollPage>
            <Card>
              <MyText
                text={slot.data?.infoLangBO?.content ?? ''}
                category="body.2"
                style={{ color: ink.plain, lineHeight: 22 }}
              />
            </Card>
          </ScrollPage>
        </BaseViewWithLoading>
      </HeaderNew>
    </BaseModal>
  )
}
