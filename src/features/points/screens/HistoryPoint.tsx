import { type ReactNode, useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { ListPage } from '@/components/lists/ListPage'
import { requestProps } from '@/components/states/requestProps'
import { SectionTitle } from '@/components/surfaces/SectionTitle'
import type { AppNavigation } from '@/features/navigation'
import { setItemDetailOrder } from '@/features/orders/requests/orderDetail'
import { useAppDispatch, useAppSelector, useAppStore } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { useCustomer } from '@/foundation/utils/customer'
import { ItemPoint } from '../parts/history/ItemPoint'
import { PointHistoryChart } from '../parts/history/PointHistoryChart'
import { getListHistoryPoint, HISTORY_PAGE, NO_MORE } from '../requests/spentPoints'
import { actionOfEntry, isOrderOfCallCentre } from '../rules'
import { type PointHistoryEntry, slotOfPointHistory } from '../state/spentPointReducer'

type HistoryPointProps = {
  navigation: AppNavigation
  /** When this changes, as when a notification opens the list, the list loads anew. */
  opening?: object
  /** Stands in place of the usual head, and has to name the list too. */
  chart?: ReactNode
  /** What the customer refreshes besides the list. */
  onPull?: () => unknown
}

/** All points that came and went, the newest first. A page of the tab "History", and a screen of its own. */
export function HistoryPoint({ navigation, opening, chart, onPull }: HistoryPointProps) {
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const slot = slotOfPointHistory(useAppSelector((state) => state.spentPointReducer))
  const entries = slot.data
  const { gender } = useCustomer()

  useFocusedBackKey(navigation, () => {
    navigation.goBack()
    return true
  })

  // Points change at the till: whoever comes back sees the list as it is now, and as long as it was.
  useOnFocus(
    navigation,
    () => {
      const { historyPoint, isSuccessHistoryPoint } = store.getState().spentPointReducer
      // Whole pages: otherwise an entry that has come meanwhile would push the last one out of the list for good.
      const pageSize = Math.max(1, Math.ceil(historyPoint.length / HISTORY_PAGE)) * HISTORY_PAGE
      // Entries in sight stay there, also when the last load has failed.
      const isRefetching = isSuccessHistoryPoint || historyPoint.length > 0
      void dispatch(getListHistoryPoint({ pageIndex: 1, pageSize, isRefetching }))
    },
    opening,
  )

  const open = useCallback(
    (entry: PointHistoryEntry) => {
      const action = actionOfEntry(entry)
      if (action === 'order') {
        const { voucherconcern: saleorderId, partnerID } = entry
        dispatch(setItemDetailOrder({ saleorderId, partnerID }))
        const isCallCRM = isOrderOfCallCentre(saleorderId)
        navigation.navigate('DetailTrackOrder', { saleOrderId: saleorderId, isCallCRM })
      } else if (action) {
        tell({ type: 'success', ...action, onlyConfirm: true })
      }
    },
    [dispatch, navigation],
  )

  const isAtEnd = entries.length % HISTORY_PAGE > 0 || slot.errorReason === NO_MORE
  const nextPage = { pageIndex: Math.floor(entries.length / HISTORY_PAGE) + 1, pageSize: HISTORY_PAGE }
  const isShown = entries.length > 0
  return (
    <ListPage
      {...requestProps(slot, () => {
        void onPull?.()
        return dispatch(getListHistoryPoint({ pageIndex: 1, pageSize: HISTORY_PAGE, isRefetching: isShown }))
      })}
      messageLoading="Đang tải lịch sử điểm..."
      messageEmpty={`Hiện tại ${gender} chưa có danh sách lịch sử điểm`}
      data={entries}
      keyExtractor={(_, index) => String(index)}
      ListHeaderComponent={
        <View style={styles.head}>
          {chart ?? <PointHistoryChart />}
          {isShown || chart !== undefined ? null : <SectionTitle title="Lịch sử điểm" />}
        </View>
      }
      renderItem={({ item, index }) => (
        <ItemPoint
          item={item}
          preItem={entries[index - 1]}
          isFirstItem={index === 0}
          actionClickItemPoint={open}
        />
      )}
      onMore={isAtEnd ? undefined : () => dispatch(getListHistoryPoint(nextPage))}
    />
  )
}

const styles = StyleSheet.create({ head: { gap: 24 } })
