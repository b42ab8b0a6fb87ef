import type { BankTransferAccount } from '@/components/documents/TransferBlock'
import type { PickedMedia } from '@/device/media/pickers'
import type { RequestSlot } from '@/features/request/requestSlot'
import { isString } from '@/foundation/utils/validate'
import type { CleanCatalogue, CleanDeviceGroup } from '../catalogue'
import type { CataloguePromotions, PromotionChoice } from '../promotions'
import { PaymentType } from '../tmsConstants'
import type { Selection } from './bookingEvents'
import type { GiftVoucher, PromotionAnswer, TMSPaymentMethod, VisitTimes, VoucherRequest } from './records'

type List = unknown[]
type Fields = Record<string, unknown>

/** The slot of a call of the booking before it has run. Each slot adds a field for its answer. */
const request = {
  fetching: false,
  isSuccess: false,
  isError: false,
  /** Why the call has failed: a text, or for the promotions of the catalogue the whole error. */
  descriptionError: '' as string | object | undefined,
  errorCode: -1 as number | undefined,
}
export type BookingRequest = typeof request

/** How the home service is told whom it meets: 1 a man, 0 a woman, 2 not said. */
type ContactGender = 0 | 1 | 2

/** The empty booking form. */
export const dataCustomerInput = {
  /** The `deliveryTime` of the chosen day. */
  dateSelected: '',
  /** The `deliveryTime` of the chosen hour. */
  timeSelected: '',
  infoCustomer: {
    /** Whether the customer meets the technician. If not, it is a relative, whom the other fields describe. */
    isCheckedMysefl: true,
    ContactName: '',
    ContactPhone: '',
    ContactGender: 2 as ContactGender,
  },
  /** For customers whose profile has no name yet. */
  profileNoneInfo: { fullName: '', gender: 2 as ContactGender },
  selectedPayment: PaymentType.Cash as number,
  isPointOfUse: false,
  contentNote: '',
  listImageChoose: [] as readonly PickedMedia[],
  checkedCompanyBill: { ischecked: false, companyName: '', companyTaxNo: '', companyAddress: '' },
  infoUser: {} as Fields,
  textChangeAddress: '',
  showInputAddress: false,
  promotionInputIMEI: '',
  giftVoucherIssueID: '',
}

export type BookingFormValue = typeof dataCustomerInput

/** The cleaning booking that the customer is putting together. */
export const cleanScheduleState = {
  DataSchedule: {
    mountTotal: 0,
    hadData: false,
    dataCleanSchedule: [] as CleanCatalogue,
    /** What was chosen last; it outlives a reload of the catalogue. */
    dataProductHold: [] as Selection | [],
    dataSetCleanRedup: [] as List,
    fetchingData: false,
    successGetCareProducts: false,
    errorCareProducts: false,
    descriptionError: '',
    errorCode: -1,
  },
  stateSetClean: {
    getDeliveryTimeTMSData: { ...request, data: {} as VisitTimes },
    timeSetClean: {
      fetching: false,
      success: false,
      data: { listTime: [] as List, storeID: 0, storeName: '' } as Fields,
      error: false,
      descriptionError: '',
    },
    fetchingSetSchedule: false,
    successSetSchedule: false,
    infoSetCleanSuccess: {} as Fields,
    errorSetSchedule: false,
    descriptionSetSchedule: '' as string | object,
    fetchingSetScheduleV2: false,
    successSetScheduleV2: false,
    infoSetCleanSuccessV2: {} as Fields,
    errorSetScheduleV2: false,
    descriptionSetScheduleV2: '' as string | object,
    dataCustomerInput,
  },
  cleanSchedulePromotionData: {
    getDataPromotionProductTMSData: { ...request, data: {} as Partial<CataloguePromotions> },
    getPromotionProductTMSData: { ...request, data: {} as PromotionAnswer },
  },
  listVoucherByCustomerByVudiverData: { ...request, listGiftVoucher: [] as GiftVoucher[] },
  paymentAccountTMSData: { ...request, listTMSPaymentAccount: [] as BankTransferAccount[] },
  bankAccount: { ...request, listBankAccount: [] as List },
  getPaymentMethodsData: { ...request, listTMSPaymentMethod: [] as TMSPaymentMethod[] },
  promotionSelected: [] as PromotionChoice[],
  lstVoucherRequestNews: [] as VoucherRequest[],
  imeiInputCaseErrorCode30: '',
  checkNewCustomerTMSData: { ...request, data: null as unknown },
  createVoucherNewCustomerData: { ...request, data: null as unknown },
}

export const slotOfServices = (
  slot: typeof cleanScheduleState.DataSchedule,
): RequestSlot<CleanDeviceGroup[]> => ({
  data: slot.dataCleanSchedule[0]?.data ?? [],
  fetching: slot.fetchingData,
  success: slot.successGetCareProducts,
  error: slot.errorCareProducts,
  errorReason: slot.descriptionError,
  errorCode: slot.errorCode,
})

export const slotOfVouchers = (
  slot: typeof cleanScheduleState.listVoucherByCustomerByVudiverData,
): RequestSlot<GiftVoucher[]> => ({
  data: slot.listGiftVoucher,
  fetching: slot.fetching,
  success: slot.isSuccess,
  error: slot.isError,
  errorReason: isString(slot.descriptionError) ? slot.descriptionError : '',
  errorCode: slot.errorCode ?? -1,
})
