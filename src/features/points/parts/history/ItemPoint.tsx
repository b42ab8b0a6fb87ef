import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { Fact } from '@/components/surfaces/Fact'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink, readable } from '@/foundation/theme/roles'
import { actionOfEntry, monthTitle } from '../../rules'
import { POINT_TYPE, type PointHistoryEntry } from '../../state/spentPointReducer'

type ItemPointProps = {
  item: PointHistoryEntry
  preItem?: PointHistoryEntry
  isFirstItem: boolean
  /** Without it nothing opens. */
  actionClickItemPoint?: (item: PointHistoryEntry) => void
}

/** How points came or went. The first entry of a month stands below its name. */
export const ItemPoint = memo(function ItemPoint(props: ItemPointProps) {
  const { item, preItem, isFirstItem, actionClickItemPoint } = props
  const isUse = item.pointTypeID === POINT_TYPE.USE
  const label = isUse ? 'Điểm sử dụng:' : `${item.pointInformation || 'Tích điểm'}:`
  const color = readable(isUse ? Colors.SEMANTIC_RED : Colors.SEMANTIC_GREEN)
  return (
    <View style={styles.entry}>
      {isFirstItem || preItem?.monthOfYear !== item.monthOfYear ? (
        <View style={styles.month}>
          <SectionTitle title={monthTitle(item.monthOfYear)} />
        </View>
      ) : null}
      <Card
        onPress={actionClickItemPoint && actionOfEntry(item) ? () => actionClickItemPoint(item) : undefined}
        style={styles.card}
      >
        <Thumbnail uri={item.thumnailBranch} size={32} />
        <View style={styles.facts}>
          <MyText text={item.partnerName} category="subtitle.1" numberOfLines={1} style={styles.name} />
          <Fact label="Thời gian giao dịch:">
            <MyText text={item.createDate} category="caption" style={styles.date} />
          </Fact>
          <Fact label={label}>
            <MyText
              text={`${isUse ? '-' : '+'}${item.point}`}
              category="subtitle.2"
              style={[styles.amount, { color }]}
            />
          </Fact>
        </View>
      </Card>
    </View>
  )
})

const styles = StyleSheet.create({
  entry: { gap: 12 },
  month: { marginTop: 12 },
  card: { flexDirection: 'row' },
  facts: { flex: 1, gap: 4 },
  name: { color: ink.strong, lineHeight: 22 },
  date: { color: ink.plain },
  amount: { fontVariant: ['tabular-nums'] },
})
