const request = { fetching: false, success: false, error: false, descriptionError: '', errorCode: -1 }

export const wowGiftState = {
  dataGiftWalletShowPopup: { ...request, data: [] as unknown[] },
  dataDoAcceptPopupGift: { ...request, data: null as unknown },
  dataDoBatchAcceptPopupGift: { ...request, data: null as unknown },
  /** Gifts that wait for the customer's yes; the others are in the list below. */
  listWowGiftSelected: [] as unknown[],
  listWowGiftNormal: [] as unknown[],
}

export function wowGiftReducer(state = wowGiftState) {
  return state
}
