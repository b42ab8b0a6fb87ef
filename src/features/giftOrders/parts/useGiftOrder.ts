import { useEffect, useState } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { tell } from '@/foundation/overlays/tell'
import { useCustomer } from '@/foundation/utils/customer'
import { useBusy } from '@/foundation/utils/useBusy'
import { keyboard } from '@/platform/keyboard'
import { type Gift, toGiftOrderRequest } from '../order'
import { addTranstionReward, isOrderRefused } from '../requests/giftOrders'
import {
  chooseOptionDeliveryAction,
  type DeliveryOption,
  ENUM_OPTION_DELIVERY,
  resetOrderPhysicGiftFormState,
} from '../state/orderPhysicGiftFormReducer'
import { TO_HOME } from './OptionDelivery'
import { useDeliveryHours } from './useDeliveryHours'
import { usePickUpStore } from './usePickUpStore'
import { useReceiver } from './useReceiver'

/** The order as the customer puts it together: to their door or to a store, when, and for whom. */
export function useGiftOrder(gift: Gift) {
  const dispatch = useAppDispatch()
  const delivery = useAppSelector((state) => state.orderPhysicGiftFormReducer.chooseOptionDelivery)
  const customer = useAppSelector((state) => state.userReducer.userInfo)
  const { gender, shortName } = useCustomer()
  const [note, setNote] = useState('')
  const [success, setSuccess] = useState('')
  const { isBusy, run } = useBusy()

  // Clears what the last visit has left in the state.
  useEffect(() => {
    dispatch(resetOrderPhysicGiftFormState())
    dispatch(chooseOptionDeliveryAction(TO_HOME))
  }, [dispatch])

  const { productCode } = gift.attributes
  const pickUp = usePickUpStore(productCode)
  const hours = useDeliveryHours(productCode)
  const someone = useReceiver()
  const { receiver, problems } = someone

  const isPickUp = delivery?.type === ENUM_OPTION_DELIVERY.STORE
  const canBeBrought = receiver ? problems.name === '' && problems.phone === '' : hours.isChosen

  function chooseDelivery(option: DeliveryOption) {
    if (option.type === delivery?.type) return
    dispatch(chooseOptionDeliveryAction(option))
    setNote('')
    // Only the customer can pick a gift up.
    if (receiver) someone.toggle()
  }

  async function order() {
    const wanted = toGiftOrderRequest({
      gift,
      customer,
      note,
      time: hours.time,
      store: isPickUp ? pickUp.chosen : undefined,
      address: hours.address,
      receiver,
    })
    const { data, error } = await dispatch(addTranstionReward(wanted))
    if (error) tell({ message: error.errorReason, onlyConfirm: true })
    // The chosen time or store may no longer be on offer, above all when the form was open for long.
    if (isOrderRefused(error)) {
      if (isPickUp) pickUp.stores.reload()
      else hours.reloadAfterRefusal()
    }
    if (!data) return
    const isWanted = JSON.stringify(data) === JSON.stringify(wanted)
    const created = `Đơn hàng quà tặng của ${gender} ${shortName} đã được tạo thành công!`
    setSuccess(isWanted ? created : `${created} Quà được gửi theo thông tin của lần xác nhận trước.`)
  }

  function confirm() {
    keyboard.dismiss()
    if (receiver && !someone.check()) return
    if (!isPickUp && !hours.isChosen) {
      const wait = `Đang tìm thời gian nhận hàng, ${gender} vui lòng chờ trong giây lát.`
      return tell({ message: hours.problem ?? wait, onlyConfirm: true })
    }
    run(order)
  }

  return {
    isPickUp,
    chooseDelivery,
    pickUp,
    hours,
    someone,
    note,
    setNote,
    isReady: isPickUp ? !!pickUp.chosen : canBeBrought,
    isBusy,
    confirm,
    /** What the customer reads once the gift is ordered. */
    success,
    closeSuccess: () => setSuccess(''),
  }
}
