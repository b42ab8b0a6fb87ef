import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { ink } from '@/foundation/theme/roles'
import type { CareHistoryItem } from '../state/historyReducer'
import { statusOfVisit } from '../status'
import { StatusOrder } from './StatusOrder'
import { TimeLine } from './TimeLine'

type ItemBookingCareProps = { data: CareHistoryItem; onPress: (visit: CareHistoryItem) => void }

/** A visit of the home service, in the list of all visits. */
export const ItemBookingCare = memo(function ItemBookingCare({ data, onPress }: ItemBookingCareProps) {
  const code = data.otherAppVoucherID || data.erpSaleOrderID
  return (
    <Card onPress={() => onPress(data)} style={styles.card}>
      <Thumbnail uri={data.thumnail} size={32} />
      <View style={styles.texts}>
        <StatusOrder data={statusOfVisit(data)} />
        {code ? (
          <MyText text={`Mã đơn hàng: ${code}`} category="subtitle.2" numberOfLines={1} style={styles.code} />
        ) : null}
        <TimeLine label="Thời gian đặt lịch: " time={data.createdOrderTime} />
      </View>
    </Card>
  )
})

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  code: { color: ink.name, lineHeight: 20 },
})
