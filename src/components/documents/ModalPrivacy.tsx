import { memo } from 'react'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { HeaderNew } from '@/components/headers/HeaderNew'
import { API_CONST } from '@/foundation/constants/api'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { Colors } from '@/foundation/theme/colors'
import { OwnerInfo, PartnerInfo } from './CompanyInfo'
import { PdfDocument } from './PdfDocument'
import { PromotionList } from './PromotionList'
import { usePromotions } from './usePromotions'

type PolicyDocument = { url: string; title: string }

const RULES: PolicyDocument = { url: API_CONST.URL_PRIVACY, title: 'Quy chế hoạt động' }

const DOCUMENTS: Readonly<Record<number, PolicyDocument>> = {
  [PRIVACY_TYPE.POINT]: { url: API_CONST.URL_PRIVACY_POINT, title: 'Quy định tích điểm,\nsử dụng điểm' },
  [PRIVACY_TYPE.INFO_PARTNER]: { url: API_CONST.URL_INFO_PARTNER, title: 'Thông tin đối tác' },
  [PRIVACY_TYPE.INFO_VOUCHER]: { url: API_CONST.URL_INFO_VOUCHER, title: 'Thông tin khuyến mãi' },
  [PRIVACY_TYPE.INFO]: { url: API_CONST.URL_INFO, title: 'Thông tin chủ sở hữu' },
  [PRIVACY_TYPE.PRIVACY_DATA]: {
    url: API_CONST.URL_PRIVACY_DATA,
    title: 'Chính sách xử lý dữ liệu\ncá nhân',
  },
}

/** Any other type stands for the operating rules. */
export const getUrlOrTitle = (type?: number): PolicyDocument => DOCUMENTS[type ?? -1] ?? RULES

type ModalPrivacyProps = {
  /** One of `PRIVACY_TYPE`. */
  typePrivacy?: number
  showModalRules: boolean
  onPressDismiss?: () => void
}

/** One of the programme's rules and policy documents over the whole screen. */
export const ModalPrivacy = memo(function ModalPrivacy(props: ModalPrivacyProps) {
  const { typePrivacy, showModalRules, onPressDismiss } = props
  const promotions = usePromotions()
  const { url, title } = getUrlOrTitle(typePrivacy)

  function renderDocument() {
    if (typePrivacy === PRIVACY_TYPE.INFO_PARTNER) return <PartnerInfo />
    if (typePrivacy === PRIVACY_TYPE.INFO_VOUCHER) return <PromotionList promotions={promotions} />
    if (typePrivacy === PRIVACY_TYPE.INFO) return <OwnerInfo />
    return <PdfDocument key={url} uri={url} />
  }

  return (
    <BaseModal
      isVisible={showModalRules}
      onBackButtonPress={onPressDismiss}
      label={title}
      style={{ backgroundColor: Colors.NEUTRALS_GRAY_3 }}
    >
      <HeaderNew nameTitle={title} onPressBack={onPressDismiss}>
        {renderDocument()}
      </HeaderNew>
    </BaseModal>
  )
})
