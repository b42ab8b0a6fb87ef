import { useRef } from 'react'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { useAppSelector, useAppStore } from '@/features/store'
import { setItemDetailOrder } from '../requests/orderDetail'
import type { SaleOrderDetail } from '../state/records'

/** The last opening that a detail screen has taken as its own. */
let taken = 0

/**
 * Runs `load` for each order that opens in this detail screen. The store keeps one open order, and a notification can
 * open another one's detail over this screen: when the customer comes back, the screen opens its own order again.
 */
export function useOpenedOrder(
  navigation: ScreenNavigation & { isFocused(): boolean },
  load: (order: SaleOrderDetail) => void,
): void {
  const store = useAppStore()
  const openings = useAppSelector((state) => state.trackOrderReducer.openings)
  const own = useRef<{ opening: number; order: SaleOrderDetail }>(undefined)

  function settle(): void {
    const { openings: opening, dataDetailOrder } = store.getState().trackOrderReducer
    if (own.current?.opening === opening) return
    if (own.current && opening === taken) {
      // This runs once more for the new opening.
      store.dispatch(setItemDetailOrder(own.current.order))
      return
    }
    taken = opening
    own.current = { opening, order: dataDetailOrder.data }
    load(dataDetailOrder.data)
  }
  useOnFocus(navigation, settle, openings)
}
