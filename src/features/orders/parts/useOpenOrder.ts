import { useCallback } from 'react'
import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { setItemDetailOrder } from '../requests/orderDetail'
import { isHomeService } from '../rules'
import type { SaleOrderItem } from '../state/records'

/**
 * Gives the function that opens an order of a list in the screen for its kind. It is always the same function: a new
 * one would draw all cards anew.
 */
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
