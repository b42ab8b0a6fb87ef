import { useState } from 'react'
import { useAppSelector } from '@/features/store'
import type { PricedOrder } from '../state/records'

/** The price of the booking. The last one stays in sight while a new one loads. */
export function useOrderPricing() {
  const slot = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.cleanSchedulePromotionData.getPromotionProductTMSData,
  )
  const [last, setLast] = useState<PricedOrder>()
  const now = (slot.isSuccess && slot.data.tmsResponseDataPromotions) || undefined
  if (!slot.fetching && now !== last) setLast(now)
  return {
    pricing: now ?? last,
    /** False while the price still belongs to an earlier choice of services. */
    isPriced: !!now && !slot.data.isError,
    isPricing: slot.fetching,
    error: slot.isError ? slot.descriptionError : undefined,
  }
}
