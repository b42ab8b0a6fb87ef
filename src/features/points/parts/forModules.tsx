/** The customer's points as feature modules draw them. */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { MonthBars } from '@/components/charts/MonthBars'
import { barsOf, unitOf } from '@/components/charts/months'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { Card } from '@/components/surfaces/Card'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { getTotalPoint } from '@/features/customer/requests/points'
import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { getHisPtsAccordMonth } from '../requests/spentPoints'
import { HistoryPoint } from '../screens/HistoryPoint'
import type { PointHistoryEntry } from '../state/spentPointReducer'
import { ItemPoint as HistoryItem } from './history/ItemPoint'

type ChartPointProps = {
  userInfo?: { point?: { totalPoint?: number | null; usablePoint?: number | null } | null } | null
  navigation: AppNavigation
}

/** The top of the value axis while there are no points. */
const EMPTY_TOP = 10_000

/** The balance, six months of points on a scale as long as the balance, and all that came and went. */
export function ChartPoint({ userInfo, navigation }: ChartPointProps) {
  const dispatch = useAppDispatch()
  const { isFetching, pointsWithMonth } = useAppSelector((state) => state.spentPointReducer)
  const total = userInfo?.point?.totalPoint ?? 0
  const { word, divisor } = unitOf(total)
  const top = Math.trunc(total / divisor) || EMPTY_TOP

  if (isFetching) return <BaseViewWithLoading isLoading messageLoading="Đang tải dữ liệu..." />
  return (
    <HistoryPoint
      navigation={navigation}
      onPull={() => Promise.all([dispatch(getTotalPoint()), dispatch(getHisPtsAccordMonth())])}
      chart={
        <>
          <View style={styles.balance}>
            <MyText text="Tổng điểm:" category="h6" style={styles.balanceText} />
            <Amount
              value={userInfo?.point?.usablePoint ?? 0}
              unit="points"
              category="h5"
              color={Colors.PRIMARY_500}
            />
          </View>
          <Card>
            <MyText text="Tổng kết giao dịch điểm (6 tháng)" category="body.2" style={styles.title} />
            <MonthBars
              bars={barsOf(pointsWithMonth, { divisor, top, hasBalance: total > 0 })}
              top={top}
              unit={word}
              format={(value) => String(Math.trunc(value))}
            />
          </Card>
          <View style={styles.heading}>
            <MyText text="Lịch sử điểm" category="h5" accessibilityRole="header" style={styles.name} />
          </View>
        </>
      }
    />
  )
}

type ItemPointProps = { item: PointHistoryEntry; preItem?: PointHistoryEntry | null; isFirstItem?: boolean }

/** A row of the history that opens nothing. */
export const ItemPoint = memo(function ItemPoint({ item, preItem, isFirstItem = false }: ItemPointProps) {
  return (
    <HistoryItem
      item={{ ...item, pointInformation: 'Điểm tích lũy' }}
      preItem={preItem?.monthOfYear ? preItem : item}
      isFirstItem={isFirstItem}
    />
  )
})

const styles = StyleSheet.create({
  balance: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    borderRadius: radius.medium,
    backgroundColor: Colors.PRIMARY,
  },
  balanceText: { color: Colors.PRIMARY_500 },
  title: { color: ink.plain, lineHeight: 20 },
  heading: { paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: ground.border },
  name: { color: ink.strong, lineHeight: 30 },
})
