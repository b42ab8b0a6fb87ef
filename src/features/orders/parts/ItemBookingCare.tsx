import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import type { CareHistoryItem } from '../state/historyReducer'
import { statusOfVisit } from '../status'
import { OrderHead } from './ItemDetailNew'

type ItemBookingCareProps = { data: CareHistoryItem; onPress: (visit: CareHistoryItem) => void }

/** A visit of the home service in their list. */
export const ItemBookingCare = memo(function ItemBookingCare({ data, onPress }: ItemBookingCareProps) {
  const code = data.otherAppVoucherID || data.erpSaleOrderID
  return (
    <Card onPress={() => onPress(data)}>
      <OrderHead
        logo={data.thumnail}
        title="Thợ Velmora"
        status={statusOfVisit(data)}
        label="Thời gian đặt lịch: "
        time={data.createdOrderTime}
      />
      {code ? (
        <MyText text={`Mã đơn hàng: ${code}`} category="caption" numberOfLines={1} style={styles.code} />
      ) : null}
    </Card>
  )
})

const styles = StyleSheet.create({ code: { color: ink.action, marginLeft: 44, marginTop: -8 } })
