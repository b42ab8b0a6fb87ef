import { useState } from 'react'
import type { ChosenAreas } from '@/features/addresses/shared/AreaList'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { chooseStoreAction, type StoreInventory } from '../state/orderPhysicGiftFormReducer'
import { useListStore } from './useOffers'

/** Where the gift can be picked up, and the store that is chosen. */
export function usePickUpStore(productCode?: string | null) {
  const dispatch = useAppDispatch()
  const { storeInfo } = useAppSelector((state) => state.orderPhysicGiftFormReducer)
  const [area, setArea] = useState<ChosenAreas>({})
  const stores = useListStore({
    provinceID: area.provinceID ?? -1,
    districtID: area.districtID ?? -1,
    wardID: area.wardID ?? 0,
    listProductRequestCRMs: [{ productID: productCode ?? '' }],
  })
  return {
    area,
    onChangeArea: setArea,
    stores,
    /** Counts only while it is in the list that the customer sees. */
    chosen: stores.data?.find(({ storeID }) => storeID === storeInfo?.storeID),
    onChoose: (store: StoreInventory) => dispatch(chooseStoreAction(store)),
  }
}
