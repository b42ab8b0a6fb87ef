/** What happens while a cleaning is being booked. Its state lies in the home slice. */
import { visits } from '@/features/orders/state/historyReducer'
import { carrying, event, phases } from '@/features/request/events'
import type { CleanCatalogue } from '../catalogue'
import type { CataloguePromotions, PromotionChoice } from '../promotions'
import type { BookingFormValue } from './cleanSchedule'
import type {
  BookingPreview,
  GiftVoucher,
  PromotionAnswer,
  TMSPaymentMethod,
  VisitTimes,
  VoucherRequest,
} from './records'

export { bankAccounts, paymentAccounts } from '@/features/orders/state/transferAccounts'

type Fields = Record<string, unknown>

const because = <Error>(error: Error) => ({ error })
/** For calls whose failures the store keeps without a reason. */
const failed = () => ({ error: true as const })
type Described = { descriptionError: string; errorCode: number }

export type Selection = { data: CleanCatalogue; hadData: boolean; mountTotal: number }

export const catalogue = {
  start: event('START_GET_DATA_CLEAN_SCHEDULE'),
  succeed: event('SET_DATA_CLEAN_SCHEDULE', carrying<CleanCatalogue>),
  fail: event('ERROR_GET_DATA_CLEAN_SCHEDULE', (error: string, errorCode: number) => ({ error, errorCode })),
  select: event('CHANGE_SELECTED', (selection: Selection) => selection),
  skipSuggestion: event('HIDE_HEADER_SUGGESTION', carrying<CleanCatalogue>),
}
export const visitTimes = {
  start: event('START_GET_TIME_SET_CLEAN'),
  succeed: event('SET_TIME_SET_CLEAN', carrying<Fields>),
  fail: event('ERROR_TIME_SET_CLEAN', because<string>),
  reset: event('RESET_TIME_CLEAN'),
}
type OrderFailure = { code: number; errorReason: string }
export const booking = {
  start: event('START_FETCHING_CLEAN_SCHEDULE', carrying<Fields>),
  succeed: event('SUCCESS_CLEAN_SCHEDULE', carrying<Fields>),
  fail: event('ERROR_CLEAN_SCHEDULE', because<OrderFailure>),
  reset: visits.reset,
}
export const careOrder = {
  ...phases('CREATE_CARE_PRODUCT_V2', carrying<Fields>, because<OrderFailure>),
  start: event('START_CREATE_CARE_PRODUCT_V2', carrying<Fields>),
}
export const saves = {
  input: event('SAVE_INFO_CUSTOMER_INPUT', carrying<BookingFormValue>),
  again: event('SAVE_DATA_SET_CLEAN_REDUP', carrying<unknown[]>),
  promotions: event('SAVE_PROMOTION_SELECTED', carrying<PromotionChoice[]>),
  vouchers: event('SAVE_LST_VOUCHER_REQUEST_NEWS', carrying<VoucherRequest[]>),
  voucherForPin: event('SAVE_PROMOTION_IMEI_ERROR_CODE_30_REQUIRE_PINCODE', carrying<string>),
  preview: event('SAVE_CREATE_CLEAN_PRODUCT_PARAMS_FOR_PREVEW', carrying<Partial<BookingPreview>>),
}

// The calls of the booking. An event of success carries the answer under the name that its field has in the slot.

export const deliveryTimes = {
  ...phases('GET_DELIVERY_TIME_TMS', carrying<VisitTimes>, because<unknown>),
  start: event('START_DELIVERY_TIME_TMS'),
}
export const cataloguePromotions = phases(
  'GET_DATA_PROMOTION_PRODUCT_TMS',
  carrying<CataloguePromotions>,
  because<OrderFailure>,
)
export const orderPromotions = phases(
  'GET_PROMOTION_PRODUCT_TMS',
  carrying<PromotionAnswer>,
  because<{ errorMessage: string; errorCode: number }>,
)
export const vouchers = phases(
  'GET_LIST_VOUCHER_BY_CUSTOMER_VUDIVER',
  (listGiftVoucher: GiftVoucher[]) => ({ listGiftVoucher }),
  because<Described>,
)
export const paymentMethods = phases(
  'GET_PAYMENT_METHOD',
  (listTMSPaymentMethod: TMSPaymentMethod[]) => ({ listTMSPaymentMethod }),
  failed,
)
export const newCustomer = phases('CHECK_NEW_CUSTOMER_TMS', carrying<unknown>, failed)
export const newCustomerVoucher = phases('CREATE_VOUCHER_NEW_CUSTOMER', carrying<unknown>, failed)
