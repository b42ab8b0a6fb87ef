/** Warranties: the products in three lists, the one that is open, the repair asked for, reminders and near stores. */
import { asRequest, carrying, change, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'
import { names } from '@/foundation/constants/names'
import type {
  MaintenanceReminder,
  NearStore,
  WarrantyProduct,
  WarrantyRequestItem,
  WarrantySection,
} from './warrantyRecords'

const list = {
  fetchingData: false,
  isSyncingData: false,
  successGetGuarantee: false,
  successGetGuaranteeHis: false,
  dataGuarantee: [] as WarrantyProduct[],
  /** Products whose repair is done. Only the list of all products has them apart. */
  hisGuarantee: [] as WarrantyProduct[],
  errorGuarantee: false,
  descriptionError: '',
  errorCode: undefined as number | undefined,
}

const openedProduct = {
  itemDetail: {} as Partial<WarrantyProduct>,
  /** A list of one section once it is loaded. */
  dataDetail: {} as WarrantySection[] | object | undefined,
  fetching: false,
  success: false,
  error: false,
  description: '',
  errorCode: undefined as number | undefined,
}

type Failure = { code: number; errorReason: string }
const repairRequest = {
  fetching: false,
  success: false,
  error: false,
  description: {} as Partial<Failure>,
  /** Kept after a failure, to be sent again. */
  infoRequest: {} as Partial<WarrantyRequestItem>,
}

export const guaranteeState = {
  fetchingData: false,
  isSyncingData: false,
  /** The search for near stores has not finished. */
  isLoading: true,
  successGetGuarantee: false,
  nearStoresData: [] as NearStore[],
  /** Longitude and latitude of the customer's address. */
  locationData: [] as number[],
  stateDataGuaranteeAll: list,
  stateDataGuarantee: list,
  stateDataGuaranteeExpired: list,
  errorGuarantee: false,
  descriptionError: '',
  dataDetailGuarantee: openedProduct,
  /** One of `ENUM_MAIN_TAB`: the products that are due for maintenance. */
  mainTab: 3,
  keyFilter: -1,
  keyFilterHis: -1,
  isRefresh: false,
  isLoadMore: false,
  chatGuarantee: [] as unknown[],
  /** 1 while the finished repairs are shown. */
  isFinish: 0,
  stateSentRequest: repairRequest,
  getRemindCustomerData: {
    ...requestSlot<MaintenanceReminder[] | null>([]),
    loadingMore: false as boolean | undefined,
  },
  fetching: undefined as boolean | undefined,
}

const listEvents = <const Name extends string>(name: Name) => ({
  start: event(`START_FETCHING_${name}`, (isFinish: number) => ({ isFinish })),
  succeed: event(`SUCCESS_${name}`, (data: WarrantyProduct[], isFinish: number) => ({ data, isFinish })),
  fail: event(`ERROR_${name}`, (error: string, code: number, isFinish: number) => ({
    error,
    code,
    isFinish,
  })),
})
/** The events of each list. */
export const lists = {
  stateDataGuaranteeAll: listEvents('GUARANTEE_ALL'),
  stateDataGuarantee: listEvents('GUARANTEE'),
  stateDataGuaranteeExpired: listEvents('GUARANTEE_EXPIRED'),
}
export type WarrantyList = keyof typeof lists

export const view = {
  sync: event('SYNCING_GUARANTEE'),
  refresh: event('REFRESH_GUARANTEE'),
  loadMore: event('LOADMORE_GUARANTEE'),
  reset: event('RESET_GUARANTEE'),
  filter: event('SELECT_FILTER_GUARANTEE', (valueFilter: number, isFinish: number) => ({
    valueFilter,
    isFinish,
  })),
  tab: event('SELECT_MAIN_TAB', (valueFilter: number) => ({ valueFilter })),
  finished: event('NAVIGATION_FROM_HISTORY', carrying<number>),
}
export const product = {
  open: event('SELECT_PRODUCT_GUARANTEE', carrying<Partial<WarrantyProduct>>),
  close: event('RESET_DETAI_GUARANTEE'),
  start: event('FETCHING_DETAIL_GUARANTEE'),
  succeed: event('SUCCESS_DETAIL_GUARANTEE', carrying<WarrantySection[]>),
  fail: event('ERROR_DETAIL_GUARANTEE', (error: string, errorCode: number) => ({ error, errorCode })),
}
export const repair = {
  start: event('FETCHING_DATA_CHAT', carrying<Partial<WarrantyRequestItem>>),
  succeed: event('SUCCESS_DATA_CHAT', carrying<object>),
  fail: event('ERROR_DATA_CHAT', ({ code, errorReason }: Failure) => ({ error: { code, errorReason } })),
}
export const stores = {
  clear: event('SET_INIT_STORE_DATA'),
  found: event('GET_NEAR_STORES_SUCCESS', carrying<NearStore[]>),
  place: event('GET_LOCATION_SUCCESS', carrying<number[]>),
  end: event('SUCCESS_LOADING'),
}
export const reminders = phases('GET_REMIND_CUSTOMER', carrying<MaintenanceReminder[]>)

export const actionGuarantee = {
  ...typesOf(...Object.values(lists), view, product, repair, stores, reminders),
  /** The warranty module may use these names. The app does nothing with them. */
  ...names('UPDATE_INFO_ITEM_DETAIL', 'SENT_DATA_CHAT', 'FETCHING_DATA_RATING', 'SUCCESS_DATA_RATING'),
  ...names('SUCCESS_RATED', 'ERROR_DATA_RATING', 'FETCHING_REQUEST_RATING', 'SUCCESS_REQUEST_RATING'),
  ...names('ERROR_REQUEST_RATING'),
}

const idle = { isRefresh: false, isLoadMore: false }

export const guaranteeReducer = sliceReducer(guaranteeState, (on, slot) => {
  for (const name of Object.keys(lists) as WarrantyList[]) {
    const { start, succeed, fail } = lists[name]
    const isHistory = (isFinish: number) => name === 'stateDataGuaranteeAll' && isFinish === 1
    const rows = (success: boolean, data: WarrantyProduct[], isFinish: number) =>
      isHistory(isFinish)
        ? { successGetGuaranteeHis: success, hisGuarantee: data }
        : { successGetGuarantee: success, dataGuarantee: data }
    const calm = { fetchingData: false, errorGuarantee: false, descriptionError: '' }

    on(start, (state, { isFinish }) => {
      change(state, { fetchingData: true, isSyncingData: false })
      change(state[name], { ...calm, fetchingData: true, ...rows(false, [], isFinish) })
    })
    on(succeed, (state, { data, isFinish }) => {
      change(state, { fetchingData: false, ...idle })
      change(state[name], { ...calm, ...rows(true, data, isFinish) })
    })
    on(fail, (state, { error, code, isFinish }) => {
      change(state, {
        fetchingData: false,
        ...(name === 'stateDataGuarantee' ? { isSyncingData: false } : idle),
      })
      const failed = { errorGuarantee: true, descriptionError: error, errorCode: code }
      // Rows in sight stay when a refresh or a further page fails; a first page has emptied the list when it began.
      const success = isHistory(isFinish) ? 'successGetGuaranteeHis' : 'successGetGuarantee'
      change(state[name], { fetchingData: false, ...failed, [success]: false })
    })
  }

  on(view.sync, (state) => change(state, { isSyncingData: true }))
  const loading = { errorGuarantee: false, descriptionError: '', fetching: false }
  on(view.refresh, (state) => change(state, { ...loading, ...idle, isRefresh: true }))
  on(view.loadMore, (state) => change(state, { ...loading, ...idle, isLoadMore: true }))
  on(view.reset, (state) => change(state, guaranteeState))
  on(view.filter, (state, { valueFilter, isFinish }) =>
    change(state, isFinish === 1 ? { keyFilterHis: valueFilter } : { keyFilter: valueFilter }),
  )
  on(view.tab, (state, { valueFilter }) => change(state, { mainTab: valueFilter }))
  on(view.finished, (state, { data }) => change(state, { isFinish: data }))

  on(product.open, (state, { data }) => {
    state.dataDetailGuarantee = { ...openedProduct, itemDetail: data, dataDetail: undefined }
  })
  on(product.close, (state) => {
    state.dataDetailGuarantee = { ...openedProduct, dataDetail: undefined }
  })
  slot((state) => state.dataDetailGuarantee).follows(product, {
    start: (it) => change(it, { fetching: true, success: false, error: false, description: '' }),
    succeed: (it, { data }) =>
      change(it, { dataDetail: data, fetching: false, success: true, error: false, description: '' }),
    fail: (it, { error, errorCode }) =>
      change(it, { fetching: false, success: false, error: true, description: error, errorCode }),
  })

  slot((state) => state.stateSentRequest).follows(repair, {
    start: (it, { data }) => change(it, { ...repairRequest, fetching: true, infoRequest: data }),
    succeed: (it) => change(it, { ...repairRequest, success: true }),
    fail: (it, { error }) => change(it, { fetching: false, success: false, error: true, description: error }),
  })

  on(stores.clear, (state) => change(state, { isLoading: true, nearStoresData: [] }))
  on(stores.found, (state, { data }) => change(state, { isLoading: true, nearStoresData: data }))
  on(stores.place, (state, { data }) => change(state, { isLoading: true, locationData: data }))
  on(stores.end, (state) => change(state, { isLoading: false }))

  const { reset, ...load } = reminders
  slot((state) => state.getRemindCustomerData).follows(load, asRequest)
  on(reset, (state) => {
    state.getRemindCustomerData = { ...requestSlot(null), loadingMore: undefined }
  })
})
