import { useCallback } from 'react'
import { requestProps } from '@/components/states/requestProps'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getInfoUser } from '@/foundation/utils/customer'
import { TXT_SYNC_DATA } from '@/network/errorTexts'
import { _RefeshLoadmoreTrackOrder, GetDataTrackOrderInit } from '../requests/orderLists'
import type { SaleOrderItem } from '../state/records'
import type { OrderList } from '../state/trackOrderReducer'

const NOTHING: SaleOrderItem[] = []

type Filter = { isStatus: number; brandID: number }
export const ALL: Filter = { isStatus: -1, brandID: -1 }

/** One of the two lists of orders, as a `ListPage` takes it. */
export function useOrderList(isHistory: OrderList, messageLoading: string, { isStatus, brandID } = ALL) {
  const dispatch = useAppDispatch()
  const state = useAppSelector((root) => root.trackOrderReducer)
  const slot = isHistory ? state : state.dataTrackOrderDelivering
  const sections = isHistory ? state.dataTrackOrder : state.dataTrackOrderDelivering.dataOrderDelivering
  const data = sections[0]?.data ?? NOTHING

  const load = useCallback(
    (filter: Filter = { isStatus, brandID }) => dispatch(GetDataTrackOrderInit({ isHistory, ...filter })),
    [dispatch, isHistory, isStatus, brandID],
  )
  const refresh = () =>
    data.length > 0 ? dispatch(_RefeshLoadmoreTrackOrder(true, isHistory, isStatus, brandID)) : load()
  const loadMore = () => dispatch(_RefeshLoadmoreTrackOrder(false, isHistory, isStatus, brandID))

  const { gender } = getInfoUser()
  const { isSyncingData } = slot
  const { fetchingData, successGetTrackOrder, errorTrackOrder, descriptionError, errorCode } = slot
  const flags = { fetchingData, successGetTrackOrder, errorTrackOrder, descriptionError, errorCode }
  return {
    load,
    refresh,
    isLoaded: successGetTrackOrder && data.length > 0,
    isBusy: fetchingData || isSyncingData || state.isRefresh || state.isLoadMore,
    list: {
      ...requestProps(flags, refresh, data),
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
