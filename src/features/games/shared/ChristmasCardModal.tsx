import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { BottomBar } from '@/components/buttons/BottomBar'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { HtmlPage } from '@/components/documents/HtmlPage'
import { WebPage } from '@/components/documents/WebPage'
import { HeaderNew } from '@/components/headers/HeaderNew'
import type { FunctionDetail } from '@/features/gifts/buttons'
import { useAppNavigation } from '@/features/navigation'
import { abandon } from '@/features/request/call'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Colors } from '@/foundation/theme/colors'
import { AlertCheckCampaignStatus } from '../parts/AlertSyncResult'
import { goOnFromCard, SEASON_CARD } from '../requests/seasonCard'
import { formatHMTLContenWithUserProfile, formatVoucherValue, wheelKeyOf } from '../season'
import { resetAllState } from '../state/christmasEventReducer'
import { CHRISTMAS_TYPE_POPUP, ChristmasPopup } from './ChristmasPopup'

type ChristmasCardModalProps = {
  headerTitle?: string | null
  /** The card as HTML, or its address. */
  htmlContent?: string | null
  /** The first one is the card's button, and names the campaign. */
  functionsData?: readonly FunctionDetail[] | null
  /** Asks the owner to take the card away. */
  actionClose: () => void
}

/** The greeting card of the seasonal event. Its button leads to the wheel, or to where the customer had stopped. */
export function ChristmasCardModal(props: ChristmasCardModalProps) {
  const { htmlContent, functionsData, actionClose } = props
  const title = props.headerTitle || 'Chúc mừng giáng sinh'
  const dispatch = useAppDispatch()
  const navigation = useAppNavigation()
  const cartID = useAppSelector((state) => wheelKeyOf(state.userReducer.userInfo))
  /** What the customer waits for. */
  const [line, setLine] = useState<string>()
  const [voucher, setVoucher] = useState<string>()
  const button = functionsData?.[0]
  const campaignId = Number(button?.campaignID)

  useEffect(() => () => abandon(SEASON_CARD), [])

  function close(): void {
    dispatch(resetAllState())
    actionClose()
  }

  async function goOn(): Promise<void> {
    if (!campaignId || !cartID) {
      tell({ message: 'Có chút gián đoạn trong quá trình xử lý. Vui lòng thử lại sau.', onlyConfirm: true })
      close()
      return
    }
    const { data: lead, error } = await dispatch(goOnFromCard({ campaignId, cartID, say: setLine }))
    setLine(undefined)
    if (error) tell({ message: error.errorReason, confirmText: 'Đóng' })
    if (lead?.to === 'prize') setVoucher(lead.voucher)
    if (lead?.to === 'wheel') {
      actionClose()
      navigation.navigate('ChristmasWheelScreen', { campaignId })
    }
    if (lead?.to === 'form') {
      actionClose()
      navigation.navigate('ProfileCollectData', { campaignId, discountValue: lead.discountValue })
    }
  }

  return (
    <BaseModal isVisible onBackButtonPress={actionClose} label={title} style={styles.page}>
      <HeaderNew nameTitle={title} onPressBack={close}>
        {htmlContent?.startsWith('http') ? (
          <WebPage link={htmlContent} title={title} />
        ) : (
          <HtmlPage html={formatHMTLContenWithUserProfile(htmlContent)} title={title} hasScripts />
        )}
        {button?.buttonName ? (
          <BottomBar style={styles.bar}>
            <BottomActionButton text={button.buttonName} onPress={() => void goOn()} />
          </BottomBar>
        ) : null}
      </HeaderNew>
      {line ? <AlertCheckCampaignStatus message={line} /> : null}
      <ChristmasPopup
        modalPopupType={CHRISTMAS_TYPE_POPUP.POPUP_NOTIFY_RESULT}
        isVisible={!!voucher}
        content={`PMH ${formatVoucherValue(voucher)} đã được gửi vào mục "Quà của tôi"`}
        onPressButton={() => setVoucher(undefined)}
      />
    </BaseModal>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  bar: { paddingTop: 12 },
})
