import { useCallback } from 'react'
import { requestProps } from '@/components/states/requestProps'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useCustomer } from '@/foundation/utils/customer'
import { TXT_SYNC_DATA } from '@/network/errorTexts'
import { _RefeshLoadmoreTrackOrder, GetDataTrackOrderInit } from '../requests/orderLists'
import type { SaleOrderItem } from '../state/records'
import { type OrderList, slotOfOrders } from '../state/trackOrderReducer'

type Filter = { isStatus: number; brandID: number }
export const ALL: Filter = { isStatus: -1, brandID: -1 }

/** One of the two lists of orders, as a `ListPage` takes it. */
export function useOrderList(isHistory: OrderList, messageLoading: string, { isStatus, brandID } = ALL) {
  const dispatch = useAppDispatch()
  const state = useAppSelector((root) => root.trackOrderReducer)
  const slot = isHistory ? state : state.dataTrackOrderDelivering
  const request = slotOfOrders(state, isHistory)
  const { data } = request

  const load = useCallback(
    (filter: Filter = { isStatus, brandID }) => dispatch(GetDataTrackOrderInit({ isHistory, ...filter })),
    [dispatch, isHistory, isStatus, brandID],
  )
  const refresh = () =>
    data.length > 0 ? dispatch(_RefeshLoadmoreTrackOrder(true, isHistory, isStatus, brandID)) : load()
  const loadMore = () => dispatch(_RefeshLoadmoreTrackOrder(false, isHistory, isStatus, brandID))

  const { gender } = useCustomer()
  const { isSyncingData } = slot
  return {
    load,
    refresh,
    isLoaded: request.success && data.length > 0,
    isBusy: request.fetching || isSyncingData || state.isRefresh || state.isLoadMore,
    list: {
      ...requestProps(request, refresh),
      // The back-end is still gathering the orders, and tells by a notification when it has them.
      ...(isSyncingData && { isLoading: true }),
      messageLoading: isSyncingData ? TXT_SYNC_DATA(gender.toLowerCase()) : messageLoading,
      data,
      keyExtractor: ({ saleorderId }: SaleOrderItem, index: number) => `${saleorderId ?? index}`,
      onMore: data.length < (slot.totalRow ?? 0) ? loadMore : undefined,
      initialNumToRender: 12,
      maxToRenderPerBatch: 12,
      updateCellsBatchingPeriod: 300,
      windowSize: 11,
    },
  }
}
