import { useEffect } from 'react'
import { compareArrayProducts, compareArrayTimes } from '@/features/customer/offers'
import { getProvince } from '@/features/customer/requests/areas'
import {
  getOfferProductsV2,
  getOfferTimesV2,
  resetSelectedOfferProducts,
} from '@/features/customer/requests/offerPreferences'
import type { ProfileSheet } from '@/features/customer/shared/ProfileSheets'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'

/** The lists from which the customer chooses for the profile, and what is chosen of the offers. */
export function useProfileChoices() {
  const dispatch = useAppDispatch()
  const provinces = useAppSelector((state) => state.addressReducer.provinceState.data)
  const user = useAppSelector((state) => state.userReducer)
  const { selectedOfferProducts: products, selectedOfferTimes: times } = user

  useEffect(() => {
    void dispatch(getOfferProductsV2())
    void dispatch(getOfferTimesV2())
    return () => {
      dispatch(resetSelectedOfferProducts())
    }
  }, [dispatch])
  const lacksProvinces = provinces.length === 0
  useEffect(() => {
    if (lacksProvinces) void dispatch(getProvince())
  }, [lacksProvinces, dispatch])

  /** Asks again for a list that couldn't be loaded when the screen opened. */
  function loadMissing(name: ProfileSheet): void {
    const hasProducts = user.offerProducts.length > 0 && products
    const hasTimes = user.offerTimes.length > 0 && times
    if (name === 'province' && lacksProvinces) void dispatch(getProvince())
    if (name === 'products' && !hasProducts) void dispatch(getOfferProductsV2())
    if (name === 'times' && !hasTimes) void dispatch(getOfferTimesV2())
  }
  useWhenBackOnline(() => {
    for (const name of ['province', 'products', 'times'] as const) loadMissing(name)
  })

  const changes = [
    compareArrayProducts({ before: user.initSelectedOfferProducts, after: products }),
    compareArrayTimes({ before: user.initSelectedOfferTimes, after: times }),
  ]
  return {
    provinces,
    products,
    times,
    loadMissing,
    /** Whether anything was ticked or unticked since the choices were loaded. */
    hasNewPreferences: changes.some(({ added, removed }) => added.length + removed.length > 0),
  }
}
