import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getDeliveryTimeTMS } from '../requests/booking'
import { repriceOrder } from '../requests/promotions'
import { useOrderPricing } from './useOrderPricing'

/** In ms. Services are often changed several at a time. */
const PAUSE = 1500

/**
 * Asks for visit times and price whenever the services or the address have changed. An `address` that nobody can visit is
 * left out.
 */
export function useReprice(services: string, address?: string) {
  const dispatch = useAppDispatch()
  const times = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.stateSetClean.getDeliveryTimeTMSData,
  )
  const price = useOrderPricing()
  const subject = services && address ? `${services} ${address}` : undefined
  const [priced, setPriced] = useState<string>()
  const lastServices = useRef<string>(undefined)

  async function reprice(): Promise<void> {
    if (!subject) return
    lastServices.current = services
    void dispatch(getDeliveryTimeTMS())
    await dispatch(repriceOrder())
    setPriced(subject)
  }

  const start = useEffectEvent(() => void reprice())
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each subject
  useEffect(() => {
    const isChange = lastServices.current !== undefined && lastServices.current !== services
    const timer = setTimeout(start, isChange ? PAUSE : 0)
    return () => clearTimeout(timer)
  }, [subject])

  const isCurrent = subject !== undefined && priced === subject
  return {
    reprice,
    isLoadingTimes: subject !== undefined && (times.fetching || !(isCurrent || times.isError)),
    hasNoTimes: isCurrent && times.isSuccess && !times.data.tmsGetDeliveryTimeResponse?.length,
    /** Price and times are those of what is chosen now: only then can it be booked. */
    isReady: isCurrent && times.isSuccess && price.isPriced,
    products: price.pricing?.promotionByProductByWebResponse?.lstMainProducts,
    totals: price.pricing?.saleOrderPromotionDiscountsNewResponse,
  }
}
