// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The home slice's actions and calls in one module. The app imports them from where they are made. */
import * as events from '@/features/cleaning/state/bookingEvents'

export { HEADER_CLEAN_PRODUCT } from '@/features/cleaning/catalogue'
export * from '@/features/cleaning/requests/booking'
export * from '@/features/cleaning/requests/catalogue'
export * from '@/features/cleaning/requests/promotions'
export { dataCustomerInput } from '@/features/cleaning/state/cleanSchedule'
export { getUserGenders } from '@/features/cleaning/tmsHelpers'
export { setDraggingAction } from '@/features/general/state/uiReducer'
export { getBankAccount, getPaymentAccount } from '@/features/orders/requests/paymentAccounts'
export { startGetEarnPoint } from '@/features/points/requests/pendingPoints'
export { nextTourGuide } from '@/features/tour/state/tour'
export { homeAction as actionHome } from '../state/homeEvents'
export * from './homeCalls'

export const { start: startSetClean, succeed: sucessSetClean, fail: errorSetClean } = events.booking
export const { start: startLoadingGetTime, succeed: setTimes, reset: resetTime } = events.visitTimes
export const {
  start: startGetDeliveryTimeTMS,
  succeed: sucessGetDeliveryTimeTMS,
  fail: errorGetDeliveryTimeTMS,
  reset: resetStateGetDeliveryTimeTMS,
} = events.deliveryTimes
export const {
  start: startCreateCareProductV2,
  succeed: sucessCreateCareProductV2,
  fail: errorCreateCareProductV2,
  reset: resetCreateCareProductV2,
} = events.careOrder
export const {
  start: startGetDataPromotionProductTMS,
  succeed: sucessGetDataPromotionProductTMS,
  fail: errorGetDataPromotionProductTMS,
  reset: resetStateGetDataPromotionProductTMS,
} = events.cataloguePromotions
export const {
  start: startGetPromotionProductTMS,
  succeed: sucessGetPromotionProductTMS,
  fail: errorGetPromotionProductTMS,
  reset: resetStateGetPromotionProductTMS,
} = events.orderPromotions
export const {
  start: startGetPaymentAccount,
  fail: errorGetPaymentAccount,
  reset: resetGetPaymentAccount,
} = events.paymentAccounts
export const {
  start: startGetBankAccount,
  fail: errorGetBankAccount,
  reset: resetGetBankAccount,
} = events.bankAccounts
export const {
  input: saveInfoCustomerInput,
  again: setCleanRedup,
  promotions: savePromotionSelected,
  vouchers: saveLstVoucherRequestNews,
  voucherForPin: savePromotionIMEIErrorCode30RequirePincode,
  preview: saveCreateCleanProductParamsForPreview,
} = events.saves

export const getContactUserGender = <Gender>(gender: Gender) => gender
