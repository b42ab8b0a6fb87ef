import { StyleSheet, View } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { BaseModal } from '@/components/dialogs/BaseModal'
import { ResultCard } from '@/components/dialogs/ResultCard'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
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

type ChristmasPopupProps = {
  modalPopupType: (typeof CHRISTMAS_TYPE_POPUP)[keyof typeof CHRISTMAS_TYPE_POPUP]
  isVisible?: boolean
  voucherValue?: number | string | null
  title?: string
  content?: string
  onPressButton: () => void
  actionClose?: () => void
}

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

/** What the seasonal event announces: a gift to open, a prize, and that it has been sent. */
export function ChristmasPopup(props: ChristmasPopupProps) {
  const { modalPopupType, isVisible = true, voucherValue, onPressButton, actionClose } = props
  const { gender, shortName = '' } = getInfoUser()

  if (modalPopupType === CHRISTMAS_TYPE_POPUP.POPUP_NOTIFY_RESULT) {
    const voucher = `PMH ${formatVoucherValue(voucherValue)}`.trim()
    return (
      <ResultCard
        isVisible={isVisible}
        icon="ic_success"
        title={props.content ?? `${voucher} sẽ được gửi vào mục "Quà của tôi"`}
        buttons={<ChristmasButton text="Xác nhận" onPress={onPressButton} />}
      />
    )
  }

  const isPrize = modalPopupType === CHRISTMAS_TYPE_POPUP.POPUP_RECEIVE_GIFT
  const greeting = `Chúc mừng ${gender} ${shortName}`
  const title = isPrize ? `${greeting} đã trúng thưởng` : (props.title ?? greeting)
  const content = isPrize
    ? 'Vui lòng cập nhật thông tin để nhận quà!'
    : (props.content ?? `Món quà Giáng sinh đã được gửi đến ${gender}`)
  return (
    <BaseModal
      isVisible={isVisible}
      animationIn="zoomIn"
      animationOut="zoomOut"
      backdropOpacity={0.5}
      onBackButtonPress={actionClose}
      label={title}
      style={styles.area}
    >
      <View style={styles.card}>
        <View style={styles.close}>
          <CloseButtonNew onClosePressed={actionClose} />
        </View>
        <MyText text={title} category="bold.title.3" style={[styles.blue, styles.title]} />
        {isPrize && typeof voucherValue === 'number' ? <Ticket value={voucherValue} /> : null}
        {isPrize ? (
          <MyText text="(*) Áp dụng tại NRBA/VLM/MIREXA" category="caption" style={styles.stores} />
        ) : (
          <Picture name="icon-noel" style={styles.art} />
        )}
        <MyText text={content} category="body.1" style={styles.content} />
        <ChristmasButton
          text={isPrize ? 'Nhận quà' : 'Mở quà'}
          onPress={onPressButton}
          containerStyle={styles.button}
        />
      </View>
    </BaseModal>
  )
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
