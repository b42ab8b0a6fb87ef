import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { openTelephone } from '@/foundation/utils/links'
import { settings } from '@/platform/settings'
import { billKind, billState, formattedPrice, isOpenBill } from '../bills'
import { moment } from '../rules'
import type { PaymentCollectionItem } from '../state/historyFinanceReducer'

type BillHeadProps = Pick<PaymentCollectionItem, 'keyPayment' | 'status'> & { saleOrderId?: string }

/** What kind of bill it is, and where its payment stands. */
export const BillHead = ({ keyPayment, status, saleOrderId }: BillHeadProps) => {
  const { label, color = ink.plain } = billState(status)
  return (
    <View style={styles.head}>
      <View style={styles.icon}>
        <Picture name="ic_electricity_bill" size={24} color={ink.onBrand} />
      </View>
      <View style={styles.texts}>
        <MyText text={billKind(keyPayment).title} category="subtitle.1" style={styles.title} />
        <MyText text={label} category="caption" style={{ color: readable(color), lineHeight: 18 }} />
        {saleOrderId ? (
          <MyText text={`Mã giao dịch: ${saleOrderId}`} category="caption" style={styles.code} />
        ) : null}
      </View>
    </View>
  )
}

export const callFinanceService = () => void openTelephone(settings.HOTLINE)

export const Due = ({ label, amount }: { label: string; amount?: number }) => (
  <Fact label={label}>
    <MyText text={formattedPrice(amount)} category="subtitle.1" style={styles.due} />
  </Fact>
)

type BillCardProps = {
  data: PaymentCollectionItem
  /** True while the app asks whether the bill is still the same. */
  isPaying: boolean
  onPress: (bill: PaymentCollectionItem) => void
  onPay: (bill: PaymentCollectionItem) => void
}

/** One bill of the list. */
export const BillCard = memo(function BillCard({ data, isPaying, onPress, onPay }: BillCardProps) {
  const { status, voucherDate } = data
  const contract = billKind(data.keyPayment).contract || 'Mã hợp đồng'
  const isOpen = isOpenBill(status)
  const isEnded = status === 'SUCCESS' || status === 'FAIL'
  return (
    <Card hasButtons={isOpen || status === 'FAIL'} onPress={() => onPress(data)}>
      <BillHead {...data} />
      <View style={styles.rule} />
      <Fact label={`${contract}:`} value={data.contractId} />
      <Fact label="Tên khách hàng:" value={data.contractName} />
      {voucherDate === null ? null : <Fact label="Thời gian thanh toán:" value={moment(voucherDate)} />}
      {status === 'NOT_PAID' ? (
        <Fact label="Thời gian tạo giao dịch: " value={moment(data.createdDate)} />
      ) : null}
      {isEnded ? <Due label="Tổng tiền đã thanh toán:" amount={data.totalPaid} /> : null}
      {status === 'PARTIALLY_PAID' ? (
        <Fact label="Số tiền đã thanh toán:" value={formattedPrice(data.totalPaid)} />
      ) : null}
      {isOpen ? <Due label="Tổng tiền cần thanh toán:" amount={data.totalRemain} /> : null}
      {isOpen ? (
        <VudiverButton text="THANH TOÁN NGAY" isLoading={isPaying} onPress={() => onPay(data)} />
      ) : null}
      {status === 'FAIL' ? (
        <VudiverButton text="LIÊN HỆ TỔNG ĐÀI" type="gray" onPress={callFinanceService} />
      ) : null}
    </Card>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.small,
    backgroundColor: Colors.PRIMARY_200,
  },
  texts: { flex: 1, gap: 2 },
  title: { color: ink.name, lineHeight: 22 },
  code: { color: ink.quiet, lineHeight: 18 },
  rule: { height: 1, backgroundColor: ground.line },
  due: { color: readable(Colors.SEMANTIC_ORANGE) },
})
