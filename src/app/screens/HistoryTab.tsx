import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePageTop } from '@/components/containers/ScreenFrame'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { Pages } from '@/components/tabs/Pages'
import { TabStrip } from '@/components/tabs/TabStrip'
import { getTotalPoint } from '@/features/customer/requests/points'
import type { ScreenProps } from '@/features/navigation'
import { History } from '@/features/orders/screens/History'
import { getHisPtsAccordMonth } from '@/features/points/requests/spentPoints'
import { HistoryPoint } from '@/features/points/screens/HistoryPoint'
import { useAppDispatch } from '@/features/store'
import { ground } from '@/foundation/theme/roles'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'

const TITLES = ['Tích điểm / Dùng điểm', 'Đơn hàng']

/**
 * The history tab: one page for points, one for orders. A notification that opens the tab says which of them it is
 * about.
 */
export function HistoryTab({ navigation, route }: ScreenProps<'History'>) {
  const { params } = route
  const dispatch = useAppDispatch()
  const paddingTop = usePageTop()
  const [index, setIndex] = useState(0)

  /** Loads what stands above the list of points. */
  function loadChart(): void {
    void dispatch(getTotalPoint())
    void dispatch(getHisPtsAccordMonth())
  }
  // Runs again when `params` change: the notification may be tapped while this tab is open.
  useOnFocus(
    navigation,
    () => {
      loadChart()
      if (typeof params?.tabIdx === 'number') setIndex(params.tabIdx)
    },
    params,
  )
  // A chart that could not be loaded looks as if no points had moved.
  useWhenBackOnline(loadChart)
  useEffect(() => navigation.addListener('blur', () => navigation.setParams({ tabIdx: null })), [navigation])

  return (
    <View style={[styles.page, { paddingTop }]}>
      <TabStrip titles={TITLES} index={index} onChange={setIndex} />
      <Pages index={index} onChange={setIndex}>
        <HistoryPoint navigation={navigation} opening={params} onPull={loadChart} />
        <History navigation={navigation} />
      </Pages>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: ground.page } })
