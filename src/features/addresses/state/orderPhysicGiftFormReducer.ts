export const orderPhysicGiftFormState = {
  storeInfo: null as unknown,
  storeDliveryTime: null as unknown,
  chooseOtherReceive: false,
  chooseOptionDelivery: null as unknown,
}

export function orderPhysicGiftFormReducer(state = orderPhysicGiftFormState) {
  return state
}
