import { requestSlot } from '../../requestSlot'

const list = {
  fetchingData: false,
  isSyncingData: false,
  successGetGuarantee: false,
  successGetGuaranteeHis: false,
  dataGuarantee: [] as unknown[],
  hisGuarantee: [] as unknown[],
  errorGuarantee: false,
  descriptionError: '',
}

export const guaranteeState = {
  fetchingData: false,
  isSyncingData: false,
  /** The search for near stores has not finished. */
  isLoading: true,
  successGetGuarantee: false,
  nearStoresData: [] as unknown[],
  locationData: [] as number[],
  stateDataGuaranteeAll: list,
  stateDataGuarantee: list,
  stateDataGuaranteeExpired: list,
  errorGuarantee: false,
  descriptionError: '',
  dataDetailGuarantee: {
    itemDetail: {} as Record<string, unknown>,
    dataDetail: {} as unknown,
    fetching: false,
    success: false,
    error: false,
    description: '',
  },
  /** The list of products that are due for maintenance. */
  mainTab: 3,
  keyFilter: -1,
  keyFilterHis: -1,
  isRefresh: false,
  isLoadMore: false,
  chatGuarantee: [] as unknown[],
  isFinish: 0,
  stateSentRequest: {
    fetching: false,
    success: false,
    error: false,
    description: {} as Record<string, unknown>,
    infoRequest: {} as Record<string, unknown>,
  },
  getRemindCustomerData: { ...requestSlot([] as unknown[]), loadingMore: false },
}

export function guaranteeReducer(state = guaranteeState) {
  return state
}
