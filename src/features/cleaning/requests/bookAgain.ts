// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

import type { AppThunk } from '@/features/slices'
import { saves } from '../state/bookingEvents'

/** Books the services of the opened order anew. */
export const setCleanAgain = (): AppThunk => (dispatch, getState) => {
  const { listSaleOrdersDetail } = getState().trackOrderReducer.dataDetailOrder.data
  type Service = { productID?: string; amount?: number; quantity?: number | null }
  const lines = (listSaleOrdersDetail ?? []) as Service[]
  const again = lines.map(({ productID, amount, quantity }) => ({
    productPromoID: productID,
    isFree: amount === 0,
    quantity,
  }))
  dispatch(saves.again(again))
}
