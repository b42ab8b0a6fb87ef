import { useCallback } from 'react'
import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { setItemDetailOrder } from '../requests/orderDetail'
import { isHomeService } from '../rules'
import type { SaleOrderItem } from '../state/records'

/** Opens an order of a list at its own kind of detail. It stays the same, or each change would draw all cards anew. */
export function useOpenOrder(navigation: Pick<AppNavigation, 'navigate'>, isTrack = false) {
  const dispatch = useAppDispatch()
  return useCallback(
    (order: SaleOrderItem) => {
      dispatch(setItemDetailOrder({ ...order }))
      if (isHomeService(order)) navigation.navigate('DetailCareProduct')
      else {
        const { inventoryStatusId } = order
        navigation.navigate('DetailTrackOrder', isTrack ? { inventoryStatusId } : undefined)
      }
    },
    [dispatch, navigation, isTrack],
  )
}
