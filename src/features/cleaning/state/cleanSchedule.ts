import type { CleanCatalogue } from '@/features/cleaning/catalogue'
import type { CataloguePromotions, PromotionChoice } from '@/features/cleaning/promotions'
import type { Selection } from './bookingEvents'

type List = unknown[]
type Fields = Record<string, unknown>

/** A call of the cleaning booking at rest, without the field for its answer. */
const request = {
  fetching: false,
  isSuccess: false,
  isError: false,
  /** A record for the promotions of the catalogue. */
  descriptionError: '' as string | object | undefined,
  errorCode: -1 as number | undefined,
}
export type BookingRequest = typeof request

/** The empty booking form. */
export const dataCustomerInput = {
  dateSelected: '',
  timeSelected: '',
  contentNote: '',
  listImageChoose: [] as List,
  checkedCompanyBill: { ischecked: false, companyName: '', companyTaxNo: '', companyAddress: '' },
  infoUser: {} as Fields,
  textChangeAddress: '',
  showInputAddress: false,
  promotionInputIMEI: '',
  giftVoucherIssueID: '',
}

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
    getDeliveryTimeTMSData: { ...request, data: {} as Fields },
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
    dataCustomerInput: { ...dataCustomerInput } as Fields,
  },
  cleanSchedulePromotionData: {
    getDataPromotionProductTMSData: { ...request, data: {} as Partial<CataloguePromotions> },
    getPromotionProductTMSData: { ...request, data: {} as Fields },
  },
  listVoucherByCustomerByVudiverData: { ...request, listGiftVoucher: [] as List },
  paymentAccountTMSData: { ...request, listTMSPaymentAccount: [] as List },
  bankAccount: { ...request, listBankAccount: [] as List },
  getPaymentMethodsData: { ...request, listTMSPaymentMethod: [] as List },
  promotionSelected: [] as PromotionChoice[],
  lstVoucherRequestNews: [] as List,
  imeiInputCaseErrorCode30: '',
  checkNewCustomerTMSData: { ...request, data: null as unknown },
  createVoucherNewCustomerData: { ...request, data: null as unknown },
}
