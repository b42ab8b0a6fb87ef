import type { AppNavigation } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { setItemDetailOrder } from '../requests/orderDetail'
import { isHomeService } from '../rules'
import type { SaleOrderItem } from '../state/records'

/** Opens an order of a list at its own kind of detail. */
export function useOpenOrder(navigation: Pick<AppNavigation, 'navigate'>, isTrack = false) {
  const dispatch = useAppDispatch()
  return (order: SaleOrderItem) => {
    dispatch(setItemDetailOrder({ ...order }))
    if (isHomeService(order)) navigation.navigate('DetailCareProduct')
    else {
      const { inventoryStatusId } = order
      navigation.navigate('DetailTrackOrder', isTrack ? { inventoryStatusId } : undefined)
    }
  }
}
