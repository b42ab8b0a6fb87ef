/** Bills that the customer paid through the app, and the check before one is paid again. */
import { carrying, change, errorOf, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'

/** How the slices of bills keep the state of a call. */
export type PaymentRequest<Data> = {
  data: Data | undefined
  loading: boolean
  success: boolean
  error: boolean
  errorReason: string
  errorCode: number
}
export const paymentRequest = <Data>(): PaymentRequest<Data> => ({
  data: undefined,
  loading: false,
  success: false,
  error: false,
  errorReason: '',
  errorCode: -1,
})

export const slotOfPayment = <Data>({
  loading: fetching,
  ...slot
}: PaymentRequest<Data>): RequestSlot<Data | undefined> => ({ ...slot, fetching })

/**
 * What the events of a call do to such a slot. What was loaded stays in sight while it is loaded anew, and when that
 * fails.
 */
export const asPayment = {
  start: (slot: PaymentRequest<unknown>) =>
    change(slot, { ...paymentRequest(), data: slot.data, loading: true }),
  succeed: <Data>(slot: PaymentRequest<Data>, { data }: { data: Data | undefined }) =>
    change(slot, { ...paymentRequest<Data>(), success: true, data }),
  fail: (slot: PaymentRequest<unknown>, { error }: ReturnType<typeof errorOf>) => {
    const { errorReason, code: errorCode } = error
    change(slot, { ...paymentRequest(), data: slot.data, error: true, errorReason, errorCode })
  },
}

/** What the app reads of a payment; the service tells more. */
export type PaymentCollectionItem = {
  saleOrderId: string
  /** A key of `BILL_KINDS`. */
  keyPayment: string
  /** A key of `BILL_STATES`. */
  status: string
  contractId: string
  contractName: string
  productId: string
  airTimeTransactionTypeId: string | number
  voucherDate: string | number | null
  createdDate: string | number | null
  totalPaid: number
  totalRemain: number
}

export type BillChangeResult = {
  isBillsChange: boolean | null
  isBillsDebtPaid: boolean | null
  totalAmountNew: number | null
  totalRemain: number | null
}

export const payments = {
  start: event('GET_HISTORY_PAYMENT_COLLECTION'),
  succeed: event('GET_HISTORY_PAYMENT_COLLECTION_SUCCESS', carrying<PaymentCollectionItem[] | undefined>),
  fail: event('GET_HISTORY_PAYMENT_COLLECTION_ERROR', errorOf),
}
export const billCheck = {
  start: event('CHECK_BILL_CHANGE'),
  succeed: event('CHECK_BILL_CHANGE_SUCCESS', carrying<BillChangeResult>),
  fail: event('CHECK_BILL_CHANGE_SERVICE_ERROR', errorOf),
}
export const resetBillCheck = event('RESET_CHECK_BILL_STATE')

const historyFinanceState = {
  historyPaymentCollectionService: paymentRequest<PaymentCollectionItem[]>(),
  checkBillService: { ...paymentRequest<BillChangeResult>(), errorCode: 0 },
}

export const historyFinanceReducer = sliceReducer(historyFinanceState, (on, slot) => {
  slot((state) => state.historyPaymentCollectionService).follows(payments, asPayment)
  slot((state) => state.checkBillService).follows(billCheck, asPayment)
  on(resetBillCheck, (state) => change(state, { checkBillService: paymentRequest() }))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const {
  GET_HISTORY_PAYMENT_COLLECTION,
  GET_HISTORY_PAYMENT_COLLECTION_SUCCESS,
  GET_HISTORY_PAYMENT_COLLECTION_ERROR,
  CHECK_BILL_CHANGE,
  CHECK_BILL_CHANGE_SUCCESS,
  CHECK_BILL_CHANGE_SERVICE_ERROR: CHECK_BILL_CHANGE_ERROR,
  RESET_CHECK_BILL_STATE,
} = typesOf(payments, billCheck, { resetBillCheck })
