import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { NewWrapperContainer } from '@/components/containers/NewWrapperContainer'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { type BankTransferAccount, TransferAccount } from '@/components/documents/TransferBlock'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { FlatListMediaV2 } from '@/components/media/FlatListMediaV2'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { GetDetailCareProductTMS, setItemDetailOrder } from '@/features/orders/requests/orderDetail'
import { getPaymentAccount } from '@/features/orders/requests/paymentAccounts'
import { useCancelVisit } from '@/features/orders/shared/useCancelVisit'
import { isCancelledVisit } from '@/features/orders/status'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import { capitalizeFirst } from '@/foundation/utils/text'
import { useAppReview as askForReview } from '@/foundation/utils/useAppReview'
import { AmountRow } from '../parts/AmountRow'
import { RemoveButton } from '../parts/RemoveButton'
import { TMSProductCardV2 } from '../parts/TMSProductCardV2'
import { resetSetClean } from '../requests/catalogue'
import type { BookingPreview, OrderTotals } from '../state/records'
import { PaymentType, TMSProductCardItemTypeEnum, TMSProductCardTypeEnum } from '../tmsConstants'
import { _getFullAddress, getDayText } from '../tmsHelpers'
import {
  calculateDebtValue,
  calculatePaidValue,
  calculateTotalPaymentWithGiftVoucher,
  isValidArray,
  isValidTMSPriceValue,
} from '../tmsPaymentRules'

/** In ms. */
const BEFORE_REVIEW = 2500

function Thanks({ callTime }: { callTime?: string | null }) {
  const { gender, fullName } = useCustomer()
  const customer = `${gender} ${fullName}`
  return (
    <Card style={styles.thanks}>
      <Picture name="ic_success" size={32} />
      <MyText
        text={`Cảm ơn ${customer} đã gửi yêu cầu đặt lịch vệ sinh thiết bị đến chúng tôi. `}
        category="body.2"
        style={styles.thanksText}
      >
        {callTime ? (
          <MyText text={capitalizeFirst(callTime)} category="body.2" style={styles.callTime} />
        ) : null}
        <MyText
          text={` Thợ Velmora sẽ gọi điện hoặc nhắn tin xác nhận đăng ký đặt lịch cho ${customer}.`}
          category="body.2"
          style={styles.plain}
        />
      </MyText>
    </Card>
  )
}

type PaymentAccountProps = { accounts?: BankTransferAccount[]; debt: number }

/** How and where the customer can transfer what is due. The accounts are missing while they are loading. */
function PaymentAccount({ accounts, debt }: PaymentAccountProps) {
  if (debt <= 0 || accounts?.length === 0) return null
  return (
    <Card>
      {accounts ? (
        <TransferAccount account={accounts[0]} amount={debt} isVisit isLarge />
      ) : (
        <MyText text="Đang tải mã QR Code" category="body.2" style={styles.status} />
      )}
    </Card>
  )
}

function UserContactSection({ booking }: { booking: BookingPreview }) {
  const { inputRequest: order, addressFullShip, isCheckedMysefl } = booking
  const salutation = { 0: 'Chị ', 1: 'Anh ', 2: '' }[order.contactGender]
  return (
    <Card>
      <SectionTitle title="Thông tin liên hệ" />
      <Fact
        label={isCheckedMysefl ? 'Người đặt lịch: ' : 'Người nhận: '}
        value={`${salutation}${order.contactName}`}
      />
      <Fact label="Số điện thoại: " value={formatPhoneNumber(order.contactMobile ?? '')} />
      <Fact label="Địa chỉ: " value={_getFullAddress({ addressFullShip })} isLong />
    </Card>
  )
}

function Payment({ totals, usesPoints }: { totals?: OrderTotals | null; usesPoints: boolean }) {
  const totalPoint = totals?.totalPoint
  return (
    <Card>
      <SectionTitle title="Thanh toán" />
      <AmountRow label="Tổng đơn hàng:" value={calculateTotalPaymentWithGiftVoucher(totals)} />
      <AmountRow label="Đã thanh toán:" value={calculatePaidValue(totals, usesPoints)} />
      <AmountRow label="Còn nợ:" value={calculateDebtValue(totals, usesPoints)} />
      {isValidTMSPriceValue(totalPoint) ? (
        <AmountRow label="Tổng điểm tạm tính:">
          <Amount value={totalPoint} unit="points" isChange />
        </AmountRow>
      ) : null}
    </Card>
  )
}

/** A booking that was made, with the way to pay and to cancel it. */
export function CreateCareProductSuccessPreview({
  navigation,
}: ScreenProps<'CreateCareProductSuccessPreview'>) {
  const dispatch = useAppDispatch()
  const booking = useAppSelector(({ homeReducer }) => homeReducer.createCleanProductParamsForReview)
  const hasBooking = isBooking(booking)
  useEffect(() => {
    // The timer is never cleared: customers who leave the screen at once are asked for a review all the same.
    setTimeout(() => void askForReview(), BEFORE_REVIEW)
    return () => void dispatch(resetSetClean())
  }, [dispatch])

  function goHome(): true {
    navigation.navigate('Home')
    return true
  }

  return (
    <NewWrapperContainer
      isSuccess
      headerTitle="Đặt lịch thành công"
      separate={false}
      onPressBack={goHome}
      bottom={
        <>
          <BottomActionButton text="Về trang chủ" onPress={goHome} />
          <TouchableDebounce
            onPress={() => navigation.navigate('HistoryCareProduct')}
            style={styles.historyLink}
          >
            <MyText text="Xem lịch sử đặt lịch" category="body.2" style={styles.link} />
          </TouchableDebounce>
        </>
      }
    >
      {hasBooking ? <Booking booking={booking} navigation={navigation} /> : null}
    </NewWrapperContainer>
  )
}

const isBooking = (booking: Partial<BookingPreview>): booking is BookingPreview =>
  isValidArray(booking.selectedProduct)

type BookingProps = { booking: BookingPreview } & Pick<
  ScreenProps<'CreateCareProductSuccessPreview'>,
  'navigation'
>

function Booking({ booking, navigation }: BookingProps) {
  const dispatch = useAppDispatch()
  const { inputRequest: order, promotionProductTMSData: priced, tmsResponseCreateCareProduct } = booking
  const { saleOrderOnlineID: id, saleOrderKey, messageCallBackTime } = tmsResponseCreateCareProduct
  const totals = priced?.saleOrderPromotionDiscountsNewResponse
  const usesPoints = order.pointOfUse.isPointOfUse
  const debt = calculateDebtValue(totals, usesPoints)
  const isTransfer = booking.selectedPayment === PaymentType.BankingTransfer

  const [isCancelled, setCancelled] = useState(false)
  const cancelling = useCancelVisit(
    { id, saleOrderKey },
    () => setCancelled(true),
    () => navigation.navigate('Home'),
  )

  const [accounts, setAccounts] = useState<BankTransferAccount[]>()
  async function loadAccounts(): Promise<void> {
    const { data, error } = await dispatch(getPaymentAccount({ voucherConcern: id, paymentAmount: debt }))
    if (data) setAccounts(data)
    if (!error) return
    setAccounts([])
    if (!navigation.isFocused()) return
    const message = 'Hiện không lấy được thông tin mã QR Code cho đơn hàng vui lòng thanh toán sau'
    tell({ message, onlyConfirm: true })
  }

  useOnFocus(navigation, () => {
    // In the history the customer may have opened another visit, or cancelled this one.
    dispatch(setItemDetailOrder({ ...tmsResponseCreateCareProduct, saleorderId: String(id) }))
    void dispatch(GetDetailCareProductTMS(true)).then(({ data }) => {
      if (data && isCancelledVisit(data)) setCancelled(true)
    })
    if (!accounts && (isTransfer || totals?.totalPayment)) void loadAccounts()
  })

  return (
    <>
      <ScrollPage>
        <Thanks callTime={messageCallBackTime} />
        {isTransfer && !isCancelled && totals?.totalPayment ? (
          <PaymentAccount accounts={accounts} debt={debt} />
        ) : null}
        <UserContactSection booking={booking} />
        <Card>
          <SectionTitle title="Thời gian thợ đến" />
          <MyText
            text={`${booking.deliveryText} ${getDayText(order.timeExpectDelivery)}`}
            category="subtitle.2"
            style={styles.strong}
          />
        </Card>
        {order.note.trim() ? (
          <Card>
            <SectionTitle title="Ghi chú" />
            <MyText text={order.note} category="body.2" style={styles.plain} />
          </Card>
        ) : null}
        {booking.listAttachnmentLocal.length > 0 ? (
          <FlatListMediaV2 lsMedia={booking.listAttachnmentLocal} hiddenDeleteButton />
        ) : null}
        <SectionTitle title="Danh sách dịch vụ đã chọn" />
        {booking.selectedProduct.map((service) => (
          <TMSProductCardV2
            key={service.productPromoID}
            data={service}
            cardType={TMSProductCardTypeEnum.Horizontal}
            typeItem={TMSProductCardItemTypeEnum.Selected}
            showDeleteLeftBtn={false}
            lstMainProducts={priced?.promotionByProductByWebResponse?.lstMainProducts}
          />
        ))}
        <Payment totals={totals} usesPoints={usesPoints} />
        {isCancelled ? (
          <MyText text="Đơn hàng đã được huỷ." category="body.2" style={styles.status} />
        ) : (
          <RemoveButton text="HỦY ĐƠN HÀNG" onPress={cancelling.begin} />
        )}
      </ScrollPage>
      {cancelling.popup}
    </>
  )
}

const styles = StyleSheet.create({
  thanks: { flexDirection: 'row' },
  thanksText: { flex: 1, color: ink.plain, lineHeight: 20 },
  callTime: { color: readable(Colors.SEMANTIC_GREEN), lineHeight: 20 },
  status: { color: ink.quiet, textAlign: 'center', lineHeight: 20 },
  plain: { color: ink.plain, lineHeight: 20 },
  strong: { color: ink.strong, lineHeight: 20 },
  historyLink: { minHeight: HIT_AREA, alignItems: 'center', justifyContent: 'center' },
  link: { color: ink.action, textDecorationLine: 'underline' },
})
