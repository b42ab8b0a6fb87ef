/** The bill payment that is open. */
import { carrying, errorOf, event, sliceReducer, typesOf } from '@/features/request/events'
import { asPayment, type PaymentCollectionItem, paymentRequest } from './historyFinanceReducer'

export type PaymentCollectionDetail = Pick<
  PaymentCollectionItem,
  'saleOrderId' | 'keyPayment' | 'status' | 'voucherDate' | 'createdDate'
> & {
  airtimeTransactionTypeId: string | number
  serviceInfo?: {
    productId: string
    /** The provider. */
    productName: string
    contractId: string
    contractName: string
    customerAddress: string
    amount: number
    fee: number
    /** A date with words and a colon in front. */
    expireDate: string | null
  } | null
  paymentInfo?: { totalAmount: number; totalRemain: number; totalPaid: number } | null
}

export const payment = {
  start: event('GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE'),
  succeed: event(
    'GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE_SUCCESS',
    carrying<PaymentCollectionDetail | undefined>,
  ),
  fail: event('GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE_ERROR', errorOf),
  /** Called when another payment opens. */
  reset: event('RESET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE'),
}

const detailState = { detailHistoryPaymentCollectionService: paymentRequest<PaymentCollectionDetail>() }

export const detailHistoryPaymentCollectionServiceReducer = sliceReducer(detailState, (_on, slot) => {
  slot((state) => state.detailHistoryPaymentCollectionService).follows(payment, asPayment)
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const {
  GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE,
  GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE_SUCCESS,
  GET_DETAIL_HISTORY_PAYMENT_COLLECTION_SERVICE_ERROR,
} = typesOf(payment)
