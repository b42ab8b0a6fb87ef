import { useEffect, useEffectEvent, useState } from 'react'
import type { Call, Outcome } from '@/features/request/call'
import { useAppDispatch } from '@/features/store'
import {
  getStockByAddressAndProduct,
  getStoreDeliveryTime,
  type Listed,
  type StockRequest,
  type TimeRequest,
} from '../requests/giftOrders'

/** Asks again whenever `subject` changes, and never shows an answer about an earlier one. */
function useOffer<Item>(makeCall: () => Call<Listed<Item>>, subject: string | undefined) {
  const dispatch = useAppDispatch()
  const [tries, setTries] = useState(0)
  const [answer, setAnswer] = useState<Outcome<Listed<Item>> & { question?: string }>({})
  const question = subject && `${subject} ${tries}`
  const load = useEffectEvent(() => dispatch(makeCall()))

  useEffect(() => {
    if (!question) return
    let isAwaited = true
    void load().then((outcome) => {
      if (isAwaited) setAnswer({ ...outcome, question })
    })
    return () => {
      isAwaited = false
    }
  }, [question])

  const { data, error } = question && answer.question === question ? answer : {}
  return {
    loading: question !== undefined && answer.question !== question,
    error: !!error || !!data?.isError,
    data: data?.list,
    reload: () => setTries(tries + 1),
  }
}

/** The stores that have the gift, once a province and a district are chosen. */
export function useListStore(request: StockRequest) {
  const { provinceID, districtID, wardID } = request
  const isChosen = provinceID !== -1 && districtID !== -1
  return useOffer(
    () => getStockByAddressAndProduct(request),
    isChosen ? [provinceID, districtID, wardID].join() : undefined,
  )
}

/** When the gift can be brought to the address. */
export function useStoreDeliveryTime(request: TimeRequest) {
  const { provinceID, districtID, wardID } = request.deliveryInfo
  return useOffer(
    () => getStoreDeliveryTime(request),
    wardID === -1 ? undefined : [provinceID, districtID, wardID].join(),
  )
}
