/** A call for bill payments at rest. */
export const paymentRequest = {
  data: undefined as unknown,
  loading: false,
  success: false,
  error: false,
  errorReason: '',
  errorCode: -1,
}

export const historyFinanceState = {
  historyPaymentCollectionService: paymentRequest,
  checkBillService: { ...paymentRequest, errorCode: 0 },
}

export function historyFinanceReducer(state = historyFinanceState) {
  return state
}
