import { paymentRequest } from './historyFinanceReducer'

const detailState = { detailHistoryPaymentCollectionService: paymentRequest }

export function detailHistoryPaymentCollectionServiceReducer(state = detailState) {
  return state
}
