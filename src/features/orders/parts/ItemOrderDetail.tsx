import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { CopyFact } from '@/components/surfaces/CopyFact'
import { Fact } from '@/components/surfaces/Fact'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { formatPhoneNumber } from '@/foundation/utils/phone'
import { isSet, moment } from '../rules'
import type { SaleOrderDetail } from '../state/records'
import { statusOfOrder, statusOfVisit } from '../status'
import { StatusOrder } from './StatusOrder'

type ItemOrderDetailProps = {
  data: SaleOrderDetail
  /** A visit of the home service. */
  isTMS?: boolean
  /** Opened from the history of points, which knows no delivery time. */
  isCallCRM?: boolean
  /** How to pay what is still due. */
  children?: ReactNode
}

/** The head of an order's detail: whose it is, where it goes and where it stands. */
export function ItemOrderDetail({ data, isTMS, isCallCRM, children }: ItemOrderDetailProps) {
  const { saleorderId, crmSaleOrderID, contactPhone, deliveryAddress, brandName } = data
  const number = String(saleorderId ?? '').trim() || String(crmSaleOrderID ?? '')
  const contact = isTMS ? data.contactName : data.customerName
  const note = (isTMS ? data.customerNote : data.note) ?? ''
  const ordered = isTMS ? (data.createdDate ?? data.createDate ?? data.expectedDeliveryDate) : data.createDate
  const isDelivered = isSet(data.isDelivery ?? 0)
  return (
    <Card>
      <View style={styles.head}>
        <Thumbnail uri={isTMS ? data.thumnail : data.thumnailBranch} size={40} />
        <View style={styles.texts}>
          {brandName ? <MyText text={brandName} category="subtitle.1" style={styles.name} /> : null}
          <StatusOrder data={isTMS ? statusOfVisit(data) : statusOfOrder(data)} isPlain />
        </View>
      </View>
      {children}
      <View style={styles.rule} />
      <CopyFact label="Mã đơn hàng: " value={number} color={readable(Colors.SEMANTIC_ORANGE)} />
      {contact ? (
        <Fact label={isTMS ? 'Người liên hệ: ' : 'Người đặt hàng: '} value={contact} numberOfLines={1} />
      ) : null}
      {contactPhone ? (
        <Fact label="Số điện thoại: " value={formatPhoneNumber(contactPhone)} numberOfLines={1} />
      ) : null}
      {deliveryAddress ? (
        <Fact
          isLong
          label={isTMS ? 'Địa chỉ: ' : 'Giao hàng tại: '}
          value={deliveryAddress}
          numberOfLines={2}
        />
      ) : null}
      <Fact label={isTMS ? 'Thời gian đặt lịch: ' : 'Thời gian đặt hàng: '} value={moment(ordered)} />
      {isTMS || isCallCRM ? null : (
        <Fact
          label={isDelivered ? 'Thời gian giao hàng: ' : 'Thời gian hẹn giao: '}
          value={moment(data.deliveryTime || ordered)}
        />
      )}
      {note || data.taxId ? (
        <Fact isLong label="Yêu cầu khác: " value={`${note}${data.taxId ? ' - Yêu cầu xuất hoá đơn' : ''}`} />
      ) : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  name: { color: ink.name, lineHeight: 22 },
  rule: { height: 1, backgroundColor: ground.line },
})
