import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { offerVisitTimes } from '../requests/booking'
import { repriceOrder } from '../requests/promotions'
import { useOrderPricing } from './useOrderPricing'

/** In ms. Customers often change several services in a row. The price is asked for once they pause. */
const PAUSE = 1500

/**
 * Asks for visit times and price whenever the services or the address have changed. Leave out an `address` that no
 * technician could find: then it asks for nothing.
 */
export function useReprice(services: string, address?: string) {
  const dispatch = useAppDispatch()
  const times = useAppSelector(
    ({ homeReducer }) => homeReducer.cleanScheduleState.stateSetClean.getDeliveryTimeTMSData,
  )
  const price = useOrderPricing()
  const subject = services && address ? `${services} ${address}` : undefined
  /** The services and the address to which the price in the store belongs. */
  const [priced, setPriced] = useState<string>()
  const last = useRef({ services: '', subject: '' })

  async function reprice(): Promise<void> {
    if (!subject) return
    last.current = { services, subject }
    void dispatch(offerVisitTimes())
    await dispatch(repriceOrder())
    setPriced(subject)
  }

  // The request covers the screen with a loader, so it waits until the customer is back from the address book.
  const isFocused = useIsFocused()
  const start = useEffectEvent(() => void reprice())
  useEffect(() => {
    if (!isFocused || !subject || subject === last.current.subject) return
    const isChange = last.current.services !== '' && last.current.services !== services
    const timer = setTimeout(start, isChange ? PAUSE : 0)
    return () => clearTimeout(timer)
  }, [isFocused, subject, services])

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
