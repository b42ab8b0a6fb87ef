import { useEffect, useRef } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { displayFullAddress, useCustomer } from '@/foundation/utils/customer'
import { timeOnOffer } from '../order'
import { chooseStoreDeliveryTimeAction, type DeliveryTimeChoice } from '../state/orderPhysicGiftFormReducer'
import { NO_ADDRESS, NO_TIME, TIME_FAILED } from './DeliveryTime'
import { useStoreDeliveryTime } from './useOffers'

/** When the gift can be brought to the customer's address, and the hour that is chosen. */
export function useDeliveryHours(productID?: string | null) {
  const dispatch = useAppDispatch()
  const time = useAppSelector((state) => state.orderPhysicGiftFormReducer.storeDliveryTime)
  const { addressFullShip: address } = useCustomer()
  const fullAddress = displayFullAddress(address)
  const { data, error, loading, reload } = useStoreDeliveryTime({
    deliveryInfo: {
      deliveryAddress: fullAddress,
      provinceID: address.shipProvinceId,
      districtID: address.shipDistrictId,
      wardID: address.shipWardId,
      companyID: 1,
    },
    listProducts: [{ productID, quantity: 1, salePrice: 0 }],
  })
  const dates = data?.filter(({ deliveryTimeValue }) => deliveryTimeValue?.length) ?? []

  /** The hour of an order that was refused, kept until the hours have been loaded again. */
  const refused = useRef<DeliveryTimeChoice>(null)
  useEffect(() => {
    dispatch(chooseStoreDeliveryTimeAction(timeOnOffer(data, refused.current)))
    if (data) refused.current = null
  }, [dispatch, data])

  function findProblem(): string | undefined {
    if (!fullAddress) return NO_ADDRESS
    if (error) return TIME_FAILED
    return dates.length > 0 ? undefined : NO_TIME
  }
  const problem = findProblem()
  return {
    address,
    fullAddress,
    dates,
    time,
    loading,
    /** Why no hour can be chosen. */
    problem,
    isChosen: !loading && !problem && !!time?.selectedTime,
    choose: (chosen: DeliveryTimeChoice) => dispatch(chooseStoreDeliveryTimeAction(chosen)),
    reload,
    /** For an order that was refused: the choice stays if it is still on offer. */
    reloadAfterRefusal() {
      refused.current = time
      reload()
    },
  }
}
