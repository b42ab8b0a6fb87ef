import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { convert_time_format } from '@/foundation/utils/date'
import { isHomeService, isSet } from '../rules'
import type { SaleOrderItem } from '../state/records'
import { type OrderStatusBadge, statusOfItem } from '../status'
import { StatusOrder } from './StatusOrder'

type OrderHeadProps = {
  logo?: string | null
  title: string
  status?: OrderStatusBadge
  label: string
  time?: number | string | null
}

/** The head of a card in a list of orders. */
export const OrderHead = ({ logo, title, status, label, time }: OrderHeadProps) => (
  <View style={styles.head}>
    <Thumbnail uri={logo} size={32} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <MyText text={title} category="subtitle.1" numberOfLines={2} style={styles.name} />
        <StatusOrder data={status} />
      </View>
      {time ? (
        <View style={styles.line}>
          <MyText text={label.trim()} category="caption" style={styles.quiet} />
          <MyText
            text={convert_time_format(time, 'HH:mm - DD/MM/YYYY')}
            category="caption"
            style={styles.quiet}
          />
        </View>
      ) : null}
    </View>
  </View>
)

/** The points of a finished order. */
const FooterItemNew = ({ totalPoint }: Pick<SaleOrderItem, 'totalPoint'>) => (
  <>
    <View style={styles.rule} />
    <Fact label="Điểm tích lũy: ">
      <Amount value={totalPoint} unit="points" isChange />
    </Fact>
  </>
)

type ItemDetailNewProps = {
  data: SaleOrderItem
  /** On its way: the expected time counts, not that of the order. */
  isTrack?: boolean
  onPress: (order: SaleOrderItem) => void
}

/** An order in a list. */
export const ItemDetailNew = memo(function ItemDetailNew({ data, isTrack, onPress }: ItemDetailNewProps) {
  const { createDate, deliveryTime, saleOrderState, totalPoint } = data
  const booked = isHomeService(data) ? 'Thời gian đặt lịch: ' : 'Thời gian đặt hàng: '
  const hasPoints =
    !isTrack && saleOrderState === 1 && isSet(data.isDelivery) && !isSet(data.isDeleted) && totalPoint > 0
  return (
    <Card onPress={() => onPress(data)}>
      <OrderHead
        logo={data.thumnailBranch}
        title={data.brandName}
        status={statusOfItem(data)}
        label={isTrack ? 'Thời gian dự kiến: ' : booked}
        time={isTrack ? (deliveryTime ?? createDate) : (createDate ?? deliveryTime)}
      />
      {hasPoints ? <FooterItemNew totalPoint={totalPoint} /> : null}
    </Card>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  name: { flexGrow: 1, flexShrink: 1, color: ink.name, lineHeight: 22 },
  quiet: { color: ink.quiet, lineHeight: 18 },
  rule: { height: 1, backgroundColor: ground.line },
})
