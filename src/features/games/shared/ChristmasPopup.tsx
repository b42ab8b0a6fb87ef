import { StyleSheet, View } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { ChristmasButton, SEASON_BLUE } from '../parts/ChristmasButton'
import { formatVoucherValue } from '../season'

export const CHRISTMAS_TYPE_POPUP = {
  /** On the home tab, before the card. */
  POPUP_OPEN_GIFT: 1,
  /** After the wheel; the prize waits for the form. */
  POPUP_RECEIVE_GIFT: 2,
  /** The voucher is in the wallet. */
  POPUP_NOTIFY_RESULT: 3,
} as const

const Ticket = ({ value }: { value: number }) => (
  <View style={styles.ticket}>
    <View style={styles.stub}>
      <Picture name="gift_color" size={40} />
    </View>
    <View style={styles.worth}>
      <MyText text="PHIẾU MUA HÀNG" category="bold.footnote" style={styles.blue} />
      <MyText
        text={formatVoucherValue(value)}
        category="bold.large.title"
        style={[styles.blue, styles.value]}
      />
    </View>
  </View>
)

type PopupProps = {
  isVisible?: boolean
  content: string
  buttonText: string
  onPressButton: () => void
  /** Without it only the button closes the popup. */
  actionClose?: () => void
}

type ContentModalChristmasProps = PopupProps & {
  headerName: string
  popupType: typeof CHRISTMAS_TYPE_POPUP.POPUP_OPEN_GIFT | typeof CHRISTMAS_TYPE_POPUP.POPUP_RECEIVE_GIFT
  voucherValue?: number | string | null
}

/** A popup with a gift to open, or with the voucher that was won. */
export const ContentModalChristmas = ({
  isVisible = true,
  headerName,
  popupType,
  voucherValue,
  content,
  buttonText,
  onPressButton,
  actionClose,
}: ContentModalChristmasProps) => (
  <BaseModal
    isVisible={isVisible}
    animationIn="zoomIn"
    animationOut="zoomOut"
    backdropOpacity={0.5}
    onBackButtonPress={actionClose}
    label={headerName}
    style={styles.area}
  >
    <View style={styles.card}>
      <View style={styles.close}>
        <CloseButtonNew onClosePressed={actionClose} />
      </View>
      <MyText text={headerName} category="bold.title.3" style={[styles.blue, styles.title]} />
      {typeof voucherValue === 'number' ? <Ticket value={voucherValue} /> : null}
      {popupType === CHRISTMAS_TYPE_POPUP.POPUP_RECEIVE_GIFT ? (
        <MyText text="(*) Áp dụng tại NRBA/VLM/MIREXA" category="caption" style={styles.stores} />
      ) : (
        <Picture name="icon-noel" style={styles.art} />
      )}
      <MyText text={content} category="body.1" style={styles.content} />
      <ChristmasButton text={buttonText} onPress={onPressButton} containerStyle={styles.button} />
    </View>
  </BaseModal>
)

/** Says that the customer will find the voucher in their wallet. */
export const ContentModalResult = ({
  isVisible = true,
  content,
  buttonText,
  onPressButton,
  actionClose,
}: PopupProps) => (
  <ResultCard
    isVisible={isVisible}
    icon="ic_success"
    title={content}
    buttons={<ChristmasButton text={buttonText} onPress={onPressButton} />}
    onBackKey={actionClose}
  />
)

type ChristmasPopupProps = Pick<PopupProps, 'isVisible' | 'onPressButton' | 'actionClose'> & {
  modalPopupType: (typeof CHRISTMAS_TYPE_POPUP)[keyof typeof CHRISTMAS_TYPE_POPUP]
  voucherValue?: number | string | null
  title?: string
  content?: string
}

/** What the seasonal event announces: a gift to open, a prize, and that it has been sent. */
export function ChristmasPopup({
  modalPopupType,
  voucherValue,
  title,
  content,
  ...popup
}: ChristmasPopupProps) {
  const { gender, shortName = '' } = useCustomer()
  const greeting = `Chúc mừng ${gender} ${shortName}`
  switch (modalPopupType) {
    case CHRISTMAS_TYPE_POPUP.POPUP_OPEN_GIFT:
      return (
        <ContentModalChristmas
          {...popup}
          popupType={modalPopupType}
          headerName={title ?? greeting}
          content={content ?? `Món quà Giáng sinh đã được gửi đến ${gender}`}
          buttonText="Mở quà"
        />
      )
    case CHRISTMAS_TYPE_POPUP.POPUP_RECEIVE_GIFT:
      return (
        <ContentModalChristmas
          {...popup}
          popupType={modalPopupType}
          headerName={`${greeting} đã trúng thưởng`}
          voucherValue={voucherValue}
          content="Vui lòng cập nhật thông tin để nhận quà!"
          buttonText="Nhận quà"
        />
      )
    case CHRISTMAS_TYPE_POPUP.POPUP_NOTIFY_RESULT: {
      const voucher = `PMH ${formatVoucherValue(voucherValue)}`.trim()
      return (
        <ContentModalResult
          {...popup}
          content={content ?? `${voucher} sẽ được gửi vào mục "Quà của tôi"`}
          buttonText="Xác nhận"
        />
      )
    }
    default:
      return null
  }
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  card: {
    width: '100%',
    maxWidth: 360,
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 20,
    backgroundColor: '#E8F5FE',
  },
  close: { position: 'absolute', top: 16, right: 16, zIndex: 1 },
  blue: { color: SEASON_BLUE },
  title: { marginHorizontal: 24, lineHeight: 28, textAlign: 'center' },
  ticket: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    height: 104,
    overflow: 'hidden',
    borderRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  stub: { width: 84, alignItems: 'center', justifyContent: 'center', backgroundColor: SEASON_BLUE },
  worth: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  value: { fontSize: 40, lineHeight: 46 },
  stores: { color: Colors.SECONDARY_BLUE_400, lineHeight: 18 },
  art: { width: 240, height: 144 },
  content: { color: Colors.SECONDARY_BLUE_400, lineHeight: 22, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
})
