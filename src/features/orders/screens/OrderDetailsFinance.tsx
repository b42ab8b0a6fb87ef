import { StyleSheet, View } from 'react-native'
import { BottomActionButton } from '@/components/buttons/BottomActionButton'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { requestProps } from '@/components/states/requestProps'
import { Card } from '@/components/surfaces/Card'
import { CopyFact } from '@/components/surfaces/CopyFact'
import { Fact } from '@/components/surfaces/Fact'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { HIT_AREA } from '@/foundation/theme/shape'
import { billKind, formattedPrice, isOpenBill } from '../bills'
import { BillHead, callFinanceService, Due } from '../parts/BillCard'
import { useBillReload } from '../parts/useBillReload'
import { detailHistoryPaymentCollectionService, payBill } from '../requests/bills'
import { moment } from '../rules'
import type { PaymentCollectionDetail } from '../state/detailHistoryPaymentCollectionServiceReducer'
import { slotOfPayment } from '../state/historyFinanceReducer'

/** The service puts words and a colon in front of the date. */
const dateIn = (text?: string | null) => text?.replace(/^[^:]*:\s*/, '')

function Service({ data: { keyPayment, serviceInfo } }: { data: PaymentCollectionDetail }) {
  const rows = [
    ['Nhà cung cấp', serviceInfo?.productName],
    [billKind(keyPayment).contract, serviceInfo?.contractId],
    ['Tên khách hàng', serviceInfo?.contractName],
    ['Địa chỉ', serviceInfo?.customerAddress],
    ['Hạn thanh toán', dateIn(serviceInfo?.expireDate)],
    ['Số tiền', formattedPrice(serviceInfo?.amount)],
    ['Phí dịch vụ từ nhà cung cấp', formattedPrice(serviceInfo?.fee)],
  ] as const
  return (
    <Card>
      <SectionTitle title="Thông tin dịch vụ" />
      {rows.map(([label, value]) => (value ? <Fact key={label} label={label} value={value} /> : null))}
    </Card>
  )
}

/** The money of a payment that failed comes back. */
const Refund = ({ amount }: { amount?: number }) => (
  <>
    <MyText text="*Lưu ý: Số tiền " category="body.2" style={styles.refund}>
      <MyText text={formattedPrice(amount)} category="subtitle.2" style={[styles.refund, styles.amount]} />
      <MyText
        text=" sẽ được hoàn lại vào tài khoản đã thanh toán từ 3 - 5 ngày (trừ T7, CN, ngày lễ)"
        category="body.2"
        style={styles.refund}
      />
    </MyText>
    <TouchableDebounce accessibilityRole="link" onPress={callFinanceService} style={styles.call}>
      <Picture name="ic_hotline" size={20} color={ink.action} />
      <MyText text="Liên hệ tổng đài" category="body.2" style={styles.link} />
    </TouchableDebounce>
  </>
)

/** One bill: what for, how much, and whether it is paid. */
export function OrderDetailsFinance({ navigation, route }: ScreenProps<'OrderDetailsFinance'>) {
  const { saleOrderId, prevScreen } = route.params
  const dispatch = useAppDispatch()
  const slot = useAppSelector(
    (state) => state.detailHistoryPaymentCollectionServiceReducer.detailHistoryPaymentCollectionService,
  )
  const isChecking = useAppSelector((state) => state.historyFinanceReducer.checkBillService.loading)
  const load = () => dispatch(detailHistoryPaymentCollectionService(saleOrderId))
  const bill = slot.data
  const isInSight = !!bill && bill.saleOrderId === saleOrderId
  // Customers come back from the detail of another payment, too.
  const reload = useBillReload(navigation, async () => (saleOrderId ? load() : {}), isInSight, saleOrderId)
  const payment = bill?.paymentInfo

  async function pay(): Promise<void> {
    if (!bill?.serviceInfo) return
    const { contractId, productId: productID } = bill.serviceInfo
    const { airtimeTransactionTypeId: airtimeTransactionTypeID, keyPayment: typePayment } = bill
    const request = { saleOrderID: bill.saleOrderId, typePayment, productID, airtimeTransactionTypeID }
    const goes = prevScreen === 'HistoryFinance' ? 'navigate' : 'push'
    const known = { ...request, contractId, totalPaid: payment?.totalPaid }
    if (await dispatch(payBill(known, navigation, goes))) await reload()
  }

  return (
    <WrapperContainerBase
      {...requestProps(slotOfPayment(slot), load)}
      messageLoading="Đang tải dữ liệu ..."
      navigation={navigation}
      nameTitle="Chi tiết hóa đơn"
      separate={false}
      onPressBack={() => navigation.goBack()}
      bottom={
        bill && isOpenBill(bill.status) ? (
          <BottomActionButton text="Thanh toán ngay" isLoading={isChecking} onPress={pay} />
        ) : undefined
      }
    >
      {bill ? (
        <ScrollPage onPull={load}>
          <Card>
            <BillHead keyPayment={bill.keyPayment} status={bill.status} />
            <View style={styles.rule} />
            <CopyFact label="Mã giao dịch: " value={bill.saleOrderId} color={ink.action} />
            {bill.status === 'NOT_PAID' ? (
              <Fact label="Thời gian tạo giao dịch: " value={moment(bill.createdDate)} />
            ) : (
              <Fact label="Thời gian thanh toán: " value={moment(bill.voucherDate)} />
            )}
            {bill.status === 'FAIL' ? <Refund amount={payment?.totalAmount} /> : null}
          </Card>
          <Service data={bill} />
          <Card>
            <SectionTitle title="Thanh toán" />
            <Fact label="Tổng tiền:" value={formattedPrice(payment?.totalAmount)} />
            <Fact label="Số tiền đã thanh toán:" value={formattedPrice(payment?.totalPaid)} />
            <View style={styles.rule} />
            <Due label="Tổng tiền cần thanh toán:" amount={payment?.totalRemain} />
          </Card>
        </ScrollPage>
      ) : null}
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  rule: { height: 1, backgroundColor: ground.line },
  refund: { color: readable(Colors.SEMANTIC_RED), lineHeight: 20 },
  amount: { fontWeight: '600' },
  call: { minHeight: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: -8 },
  link: { color: ink.action, textDecorationLine: 'underline' },
})
