import { StyleSheet, View } from 'react-native'
import { MonthBars } from '@/components/charts/MonthBars'
import { barsOf, unitOf } from '@/components/charts/months'
import { Card } from '@/components/surfaces/Card'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { ink } from '@/foundation/theme/roles'

/** The top of the value axis while there are no points. */
const EMPTY_TOP = 10_000

/** The balance, and what came and went in the last six months. */
export function PointHistoryChart() {
  const points = useAppSelector((state) => state.spentPointReducer.pointsWithMonth)
  const balance = useAppSelector((state) => state.userReducer.userInfo.point)
  const largest = Math.max(0, ...points.flatMap(({ earnedPoint, usedPoint }) => [earnedPoint, usedPoint]))
  const { word, divisor } = unitOf(largest)
  const top = largest > 0 ? (largest / divisor) * 1.2 : EMPTY_TOP
  return (
    <Card>
      <View style={styles.balance}>
        <MyText text="Tổng điểm:" category="subtitle.1" style={styles.label} />
        <Amount value={balance?.usablePoint ?? 0} unit="points" category="h5" />
      </View>
      <MyText text="Tổng kết giao dịch điểm (6 tháng)" category="body.2" style={styles.title} />
      <MonthBars
        bars={barsOf(points, { divisor, top, hasBalance: (balance?.totalPoint ?? 0) > 0 })}
        top={top}
        unit={word}
        format={(value) => value.toFixed(1).replace('.', ',')}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  balance: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  label: { color: ink.strong, lineHeight: 24 },
  title: { color: ink.plain, lineHeight: 20 },
})
