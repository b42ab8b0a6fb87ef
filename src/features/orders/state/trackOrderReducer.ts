/** The orders being delivered, the order history with its filter, and the order that the customer has opened. */
import { carrying, change, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import type {
  CancelReason,
  CodeCard,
  OrderFilterGroup,
  OrderSection,
  PointGroups,
  SaleOrderDetail,
  SaleOrderItem,
} from './records'

/** As the back-end knows the lists: 0 the orders being delivered, 1 the history. */
export type OrderList = 0 | 1
export type OrderPage = { data: OrderSection[]; dataFilter: OrderFilterGroup[]; totalRow?: number }

const delivering = {
  dataOrderDelivering: [] as OrderSection[],
  fetchingData: false,
  isSyncingData: false,
  successGetTrackOrder: false,
  errorCode: -1,
  errorTrackOrder: false,
  descriptionError: '',
  totalRow: 0 as number | undefined,
  dataFilter: undefined as OrderFilterGroup[] | undefined,
}

const history = {
  fetchingData: false,
  isSyncingData: false,
  successGetTrackOrder: false,
  dataTrackOrder: [] as OrderSection[],
  errorCode: -1,
  errorTrackOrder: false,
  descriptionError: '' as string | false,
  dataFilter: [] as OrderFilterGroup[],
  totalRow: 0 as number | undefined,
}

/** For both lists together. */
const idle = { isRefresh: false, isLoadMore: false }

const request = { fetching: false, success: false, error: false, descriptionError: '' }

const openedOrder = {
  fetchingDetail: false,
  errorDetail: false,
  sussessDetail: false,
  data: {} as SaleOrderDetail,
  descriptionDetail: '',
  errorCode: undefined as number | undefined,
}

export const trackOrderState = {
  ...history,
  dataTrackOrderDelivering: delivering,
  isLoadingData: false,
  ...idle,
  /** Delivered orders whose points still wait for the customer: the red dot of the History tab. */
  countOrderUnVerified: 0,
  dataDetailOrder: openedOrder,
  /** Grows with each order that opens. A late answer belongs to the open order when it still has the same number. */
  openings: 0,
  dataNoteCancel: { ...request, noteList: [] as CancelReason[], data: {} as Record<string, unknown> },
  cancelSaleOrder: { ...request, data: {} as Record<string, unknown> },
  listCodeCard: [] as CodeCard[],
  dataPoint: { ...request, data: {} as PointGroups },
}

const NOTHING: SaleOrderItem[] = []

export function slotOfOrders(state: typeof trackOrderState, list: OrderList): RequestSlot<SaleOrderItem[]> {
  const { dataTrackOrderDelivering } = state
  const slot = list ? state : dataTrackOrderDelivering
  const sections = list ? state.dataTrackOrder : dataTrackOrderDelivering.dataOrderDelivering
  return {
    data: sections[0]?.data ?? NOTHING,
    fetching: slot.fetchingData,
    success: slot.successGetTrackOrder,
    error: slot.errorTrackOrder,
    errorReason: slot.descriptionError || '',
    errorCode: slot.errorCode,
  }
}

/** Until the order has been loaded, the state holds what the list knew of it. */
export const slotOfOpenedOrder = (slot: typeof openedOrder): RequestSlot<SaleOrderDetail | null> => ({
  data: slot.sussessDetail ? slot.data : null,
  fetching: slot.fetchingDetail,
  success: slot.sussessDetail,
  error: slot.errorDetail,
  errorReason: slot.descriptionDetail,
  errorCode: slot.errorCode ?? -1,
})

export const orders = {
  start: event('START_FETCHING_TRACK_ORDER', (isHistory: OrderList, dataFilter: OrderFilterGroup[]) => ({
    dataFilter,
    isHistory,
  })),
  sync: event('SYNCING_TRACK_ORDER', (isHistory: OrderList) => ({ isHistory })),
  succeed: event('SUCCESS_TRACK_ORDER', (isHistory: OrderList, page: OrderPage) => ({ ...page, isHistory })),
  fail: event('ERROR_TRACK_ORDER', (isHistory: OrderList, error: string, errorCode: number) => ({
    error,
    errorCode,
    isHistory,
  })),
  reset: event('RESET_TRACK_ORDER'),
  count: event('UPDATE_COUNT_UNVERIFIED', (count: number) => ({ count })),
  refresh: event('START_REFRESH_TRACK'),
  loadMore: event('START_LOADMORE_TRACK'),
  /** Ends a refresh or a further page that changed nothing. */
  full: event('FULL_TRACK_ORDER'),
}
export const detail = {
  open: event('SELECT_ITEM_DETAIL', carrying<SaleOrderDetail>),
  start: event('FETCHING_GET_DETAIL'),
  succeed: event('UPDATE_INFO_ITEM_DETAIL', carrying<SaleOrderDetail>),
  fail: event('ERROR_GET_DETAIL', (error: string, errorCode: number) => ({ error, errorCode })),
}

export const cancelReasons = phases('GET_DATA_NOTE_CANCEL', carrying<CancelReason[]>)
export const cancellation = phases('CANCEL_SALE_ORDER', carrying<Record<string, unknown>>)
export const codes = { store: event('GET_CODE_CARD', carrying<CodeCard[]>) }
export const points = {
  start: event('GET_POINT'),
  stop: event('STOP_GET_POINT', (payload: { data: PointGroups; isSuccess: boolean; message?: string }) => ({
    payload,
  })),
}

export const actionTrackOrder = typesOf(orders, detail, cancelReasons, cancellation, codes, points)

export const trackOrderReducer = sliceReducer(trackOrderState, (on, slot) => {
  on(orders.start, (state, { isHistory, dataFilter }) => {
    if (isHistory === 0) state.dataTrackOrderDelivering = { ...delivering, fetchingData: true }
    else
      change(state, {
        ...history,
        fetchingData: true,
        dataFilter,
        totalRow: undefined,
        descriptionError: false,
      })
    change(state, idle)
  })
  on(orders.sync, (state, { isHistory }) => {
    if (isHistory === 0) state.dataTrackOrderDelivering = { ...delivering, isSyncingData: true }
    else change(state, { ...history, isSyncingData: true, descriptionError: false })
    change(state, idle)
  })
  on(orders.succeed, (state, { isHistory, data, dataFilter, totalRow }) => {
    const loaded = { successGetTrackOrder: true, dataFilter, totalRow }
    if (isHistory === 0) {
      state.dataTrackOrderDelivering = { ...delivering, ...loaded, dataOrderDelivering: data }
    } else {
      const ended = { fetchingData: false, errorTrackOrder: false, descriptionError: false } as const
      change(state, { ...loaded, ...ended, dataTrackOrder: data })
    }
    change(state, idle)
  })
  on(orders.fail, (state, { isHistory, error, errorCode }) => {
    // Orders in sight stay when a refresh or a further page fails; a first page has emptied the list when it began.
    const failed = {
      fetchingData: false,
      isSyncingData: false,
      successGetTrackOrder: false,
      errorTrackOrder: true,
      descriptionError: error,
      errorCode,
    }
    change(isHistory === 0 ? state.dataTrackOrderDelivering : state, failed)
    change(state, idle)
  })
  on(orders.reset, (state) => change(state, { ...trackOrderState, openings: state.openings + 1 }))
  on(orders.count, (state, { count }) => change(state, { countOrderUnVerified: count }))
  on(orders.refresh, (state) => change(state, { isRefresh: true, isLoadMore: false }))
  on(orders.loadMore, (state) => change(state, { isRefresh: false, isLoadMore: true }))
  on(orders.full, (state) => change(state, idle))

  on(detail.open, (state, { data }) => {
    const dataDetailOrder = { ...openedOrder, data, fetchingDetail: true }
    change(state, { dataDetailOrder, listCodeCard: [], openings: state.openings + 1 })
  })
  on(detail.start, (state) => change(state.dataDetailOrder, { fetchingDetail: true }))
  on(detail.succeed, (state, { data }) =>
    change(state, { dataDetailOrder: { ...openedOrder, data, sussessDetail: true } }),
  )
  on(detail.fail, ({ dataDetailOrder }, { error, errorCode }) => {
    const ended = { fetchingDetail: false, errorDetail: true, sussessDetail: false }
    change(dataDetailOrder, { ...ended, descriptionDetail: error, errorCode })
  })

  const start = (it: typeof request) => change(it, { fetching: true })
  const fail = (it: typeof request) => change(it, { fetching: false, success: false, error: true })
  slot((state) => state.dataNoteCancel).follows(cancelReasons, {
    start,
    succeed: (it, { data }) => change(it, { noteList: data, fetching: false, success: true }),
    fail,
  })
  slot((state) => state.cancelSaleOrder).follows(cancellation, {
    start,
    succeed: (it, { data }) => change(it, { data, fetching: false, success: true }),
    fail,
  })

  on(codes.store, (state, { data }) => change(state, { listCodeCard: data }))
  on(points.start, (state) => {
    state.dataPoint = { ...request, fetching: true, data: {} }
  })
  on(points.stop, (state, { payload: { data, isSuccess, message = '' } }) => {
    const descriptionError = isSuccess ? '' : message
    state.dataPoint = { fetching: false, success: isSuccess, error: !isSuccess, descriptionError, data }
  })
})
