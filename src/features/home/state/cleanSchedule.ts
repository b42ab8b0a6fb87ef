type List = unknown[]
type Fields = Record<string, unknown>

/** A call of the cleaning booking at rest, without the field for its answer. */
const request = { fetching: false, isSuccess: false, isError: false, descriptionError: '', errorCode: -1 }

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
    dataCleanSchedule: [] as List,
    dataProductHold: [] as unknown,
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
      data: { listTime: [] as List, storeID: 0, storeName: '' },
      error: false,
      descriptionError: '',
    },
    fetchingSetSchedule: false,
    successSetSchedule: false,
    infoSetCleanSuccess: {} as Fields,
    errorSetSchedule: false,
    descriptionSetSchedule: '',
    fetchingSetScheduleV2: false,
    successSetScheduleV2: false,
    infoSetCleanSuccessV2: {} as Fields,
    errorSetScheduleV2: false,
    descriptionSetScheduleV2: '',
    dataCustomerInput: { ...dataCustomerInput },
  },
  cleanSchedulePromotionData: {
    getDataPromotionProductTMSData: { ...request, data: {} as Fields },
    getPromotionProductTMSData: { ...request, data: {} as Fields },
  },
  listVoucherByCustomerByVudiverData: { ...request, listGiftVoucher: [] as List },
  paymentAccountTMSData: { ...request, listTMSPaymentAccount: [] as List },
  bankAccount: { ...request, listBankAccount: [] as List },
  getPaymentMethodsData: { ...request, listTMSPaymentMethod: [] as List },
  promotionSelected: [] as List,
  lstVoucherRequestNews: [] as List,
  imeiInputCaseErrorCode30: '',
  checkNewCustomerTMSData: { ...request, data: null as unknown },
  createVoucherNewCustomerData: { ...request, data: null as unknown },
}
