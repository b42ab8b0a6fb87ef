import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { isHomeService, isSet } from '../rules'
import type { SaleOrderItem } from '../state/records'
import { statusOfItem } from '../status'
import { StatusOrder } from './StatusOrder'
import { TimeLine } from './TimeLine'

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
  /** The order is on its way: the card shows when it is expected, not when it was placed. */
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
      <View style={styles.head}>
        <Thumbnail uri={data.thumnailBranch} size={32} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <MyText text={data.brandName} category="subtitle.1" numberOfLines={2} style={styles.name} />
            <StatusOrder data={statusOfItem(data)} />
          </View>
          <TimeLine
            label={isTrack ? 'Thời gian dự kiến: ' : booked}
            time={isTrack ? (deliveryTime ?? createDate) : (createDate ?? deliveryTime)}
          />
        </View>
      </View>
      {hasPoints ? <FooterItemNew totalPoint={totalPoint} /> : null}
    </Card>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  name: { flexGrow: 1, flexShrink: 1, color: ink.name, lineHeight: 22 },
  rule: { height: 1, backgroundColor: ground.line },
})
