import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { PictureName } from '@/foundation/pictures/Picture'

export const ENUM_OPTION_DELIVERY = { HOME: 0, STORE: 1 } as const

export type DeliveryOption = {
  type: (typeof ENUM_OPTION_DELIVERY)[keyof typeof ENUM_OPTION_DELIVERY]
  icon: PictureName
  text: string
}

export type StoreInventory = {
  storeID: number
  storeName: string
  storeAddress: string
  provinceID: number
  districtID: number
  wardID: number
  quantity: number
}

export type TimeSlot = { deliveryTime: string; deliveryText: string }
export type SuggestedDate = {
  /** The store that delivers. */
  storeID: number
  groupDeliveryID: number
  /** The day. */
  deliveryTime: string
  deliveryTimeValue?: TimeSlot[] | null
}
export type DeliveryTimeChoice = { selectedDate?: SuggestedDate; selectedTime?: TimeSlot }

export const orderPhysicGiftFormState = {
  storeInfo: null as StoreInventory | null,
  storeDliveryTime: null as DeliveryTimeChoice | null,
  /** Somebody else receives the gift. */
  chooseOtherReceive: false,
  chooseOptionDelivery: null as DeliveryOption | null,
}

export const chooseStoreAction = event('CHOOSE_STORE', carrying<StoreInventory>)
export const chooseOptionDeliveryAction = event('CHOOSE_OPTION_DELIVERY', carrying<DeliveryOption>)
export const chooseStoreDeliveryTimeAction = event('CHOOSE_STORE_DELIVERY_TIME', carrying<DeliveryTimeChoice>)
/** Switches between the customer and somebody else as the receiver. */
export const chooseOtherReceiveAction = event('CHOOSE_OTHER_RECEIVE')
export const resetOrderPhysicGiftFormState = event('RESET_ORDER_PHYSIC_GIFT_STATE')

export const orderPhysicGiftFormReducer = sliceReducer(orderPhysicGiftFormState, (on) => {
  on(chooseStoreAction, (state, { data }) => change(state, { storeInfo: data }))
  on(chooseOptionDeliveryAction, (state, { data }) => change(state, { chooseOptionDelivery: data }))
  on(chooseStoreDeliveryTimeAction, (state, { data }) => change(state, { storeDliveryTime: data }))
  on(chooseOtherReceiveAction, (state) => change(state, { chooseOtherReceive: !state.chooseOtherReceive }))
  on(resetOrderPhysicGiftFormState, (state) => change(state, orderPhysicGiftFormState))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const orderPhysicGiftFormAction = typesOf({
  chooseStoreAction,
  chooseOptionDeliveryAction,
  chooseStoreDeliveryTimeAction,
  chooseOtherReceiveAction,
  resetOrderPhysicGiftFormState,
})
export { orderPhysicGiftFormState as initOrderPhysicGiftFormState }

export const ENUM_OPTION_RECEIVE = { MYSELF: 0, OTHER: 1 } as const
/** The rows of the form about somebody else. */
export const ENUM_OTHER_FORM = { FULLNAME: 0, GENDER: 1, NUMBER_PHONE: 2 } as const
