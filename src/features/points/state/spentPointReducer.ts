/** How points came and went, month by month and one by one, and the vouchers that the customer has made of them. */
import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import { codeOfReason } from '@/network/errorTexts'

/** Why points came or went. */
export const POINT_INFO_CODE = {
  EARNING_BY_PURCHASING: 'EARNING_BY_PURCHASING',
  EARNING_PAYMENT: 'EARNING_PAYMENT',
  APPLYING_FOR_PURCHASING: 'APPLYING_FOR_PURCHASING',
  EARNING_BY_RETURNING: 'EARNING_BY_RETURNING',
  EARNING_INITIAL_POINT: 'EARNING_INITIAL_POINT',
  EARNING_BY_ROLLBACK_REFUND: 'EARNING_BY_ROLLBACK_REFUND',
  APPLYING_FOR_ROLLBACK_RESTORE_POINT: 'APPLYING_FOR_ROLLBACK_RESTORE_POINT',
  APPLYING_FOR_EXPIRED_POINT: 'APPLYING_FOR_EXPIRED_POINT',
} as const

export const POINT_TYPE = { EARN: 1, USE: 2 } as const

export type PointHistoryEntry = {
  partnerID: number
  partnerName: string
  pointInformation: string
  pointInformationID: number
  pointType: string
  pointTypeID: number
  /** In digits, such as "1.500", and in words. */
  point: string
  stringPoints: string
  thumnailBranch: string
  createDate: string
  monthOfYear: string
  /** The order or document that the points belong to. */
  voucherconcern: string
  pointInformationCode: string
}

export type MonthPointSummary = {
  /** 1 to 12. */
  month: number
  year: number
  earnedPoint: number
  usedPoint: number
  availablePoint: number
  lockedPoint: number
}

export type PointVoucher = {
  customerID: string
  chequeID: string
  chequeState: number | ''
  chequeCode: string
  stringPoints: string
  point: string
  isLocked: boolean
  createdDate: string
  expiredDate: string
  cancelDate: string
  usedDate: string
}

export const spentPointState = {
  /** A voucher is being made, or the months are being loaded. */
  isFetching: false,
  isSuccess: false,
  isError: false,
  msgError: '',
  isLoadMore: false,
  cheque: {} as Record<string, unknown>,
  isFetchingListCheque: false,
  isSuccessListCheque: false,
  isErrorListCheque: false,
  msgErrorListCheque: '',
  listCheque: [] as PointVoucher[],
  isDeleteCheque: false,
  isSuccessDeleteCheque: false,
  isErrorDeleteCheque: false,
  msgErrorDeleteCheque: '',
  isFetchingHistoryCheque: false,
  isLoadMoreHistory: false,
  isSuccessHistoryCheque: false,
  isErrorHistoryCheque: false,
  msgErrorHistoryCheque: '',
  historyCheque: [] as PointVoucher[],
  isFetchingHistoryPoint: false,
  isLoadMoreHistoryPoint: false,
  isSuccessHistoryPoint: false,
  isErrorHistoryPoint: false,
  msgErrorHistoryPoint: '',
  historyPoint: [] as PointHistoryEntry[],
  pointsWithMonth: [] as MonthPointSummary[],
}

export const slotOfPointHistory = (state: typeof spentPointState): RequestSlot<PointHistoryEntry[]> => ({
  data: state.historyPoint,
  fetching: state.isFetchingHistoryPoint,
  success: state.isSuccessHistoryPoint,
  error: state.isErrorHistoryPoint,
  errorReason: state.msgErrorHistoryPoint,
  errorCode: codeOfReason(state.msgErrorHistoryPoint),
})

/** How a request ended: with data, or with a text for the customer. */
const ending =
  <Data>(nothing: Data) =>
  (isSuccess = true, data: Data = nothing, msg = '') => ({ isSuccess, data, msg })
/** A refresh brings the list anew, other loads its next page. */
const historyEnding = (isSuccess = true, data: PointHistoryEntry[] = [], msg = '', isRefetching = false) => ({
  isSuccess,
  data,
  msg,
  isRefetching,
})
const paging = (isLoadMore = false) => ({ isLoadMore })

export const creation = {
  start: event('START_CREATE_CHEQUE'),
  stop: event('STOP_CREATE_CHEQUE', ending<Record<string, unknown>>({})),
}
export const validVouchers = {
  start: event('START_GET_LIST_CHEQUE', paging),
  stop: event('STOP_GET_LIST_CHEQUE', ending<PointVoucher[]>([])),
}
export const pastVouchers = {
  start: event('START_GET_HISTORY_CHEQUE', paging),
  stop: event('STOP_GET_HISTORY_CHEQUE', ending<PointVoucher[]>([])),
}
export const cancellation = {
  start: event('START_DELETE_CHEQUE'),
  stop: event('STOP_DELETE_CHEQUE', ending<PointVoucher[]>([])),
}
export const history = {
  start: event('START_GET_HISTORY_POINT', paging),
  stop: event('STOP_GET_HISTORY_POINT', historyEnding),
}
export const months = event('GET_POINT_ACCORDING_MONTH', (data: MonthPointSummary[]) => ({ data }))

export const spentPointAction = typesOf(creation, validVouchers, pastVouchers, cancellation, history, {
  months,
})

/** In place of a failure's text: a further page had nothing in it. */
export const NO_MORE = 'No more to load'

/** The back-end answers a page that doesn't exist with the last one. */
function joinPages(held: PointHistoryEntry[], page: PointHistoryEntry[]): PointHistoryEntry[] {
  const isRepeated = JSON.stringify(held.slice(-page.length)) === JSON.stringify(page)
  return page.length > 0 && !isRepeated ? [...held, ...page] : held
}

export const spentPointReducer = sliceReducer(spentPointState, (on) => {
  on(creation.start, (state) =>
    change(state, { isFetching: true, isSuccess: false, isError: false, msgError: '' }),
  )
  // Feature modules send this action too, and may leave out fields.
  on(creation.stop, (state, { isSuccess = false, data, msg = '' }) =>
    change(state, { isFetching: false, isSuccess, isError: !isSuccess, cheque: data, msgError: msg }),
  )

  on(validVouchers.start, (state, { isLoadMore }) => {
    change(state, { isFetchingListCheque: true, isLoadMore, isSuccessListCheque: false })
    change(state, { isErrorListCheque: false, msgErrorListCheque: '' })
    if (!isLoadMore) state.listCheque = []
  })
  on(validVouchers.stop, (state, { isSuccess, data, msg }) => {
    change(state, { isFetchingListCheque: false, isLoadMore: false, isSuccessListCheque: isSuccess })
    change(state, { isErrorListCheque: !isSuccess, msgErrorListCheque: msg })
    state.listCheque.push(...data)
  })
  on(pastVouchers.start, (state, { isLoadMore }) => {
    change(state, { isFetchingHistoryCheque: true, isLoadMoreHistory: isLoadMore })
    change(state, { isSuccessHistoryCheque: false, isErrorHistoryCheque: false, msgErrorHistoryCheque: '' })
    if (!isLoadMore) state.historyCheque = []
  })
  on(pastVouchers.stop, (state, { isSuccess, data, msg }) => {
    change(state, { isFetchingHistoryCheque: false, isLoadMoreHistory: false })
    change(state, { isSuccessHistoryCheque: isSuccess, isErrorHistoryCheque: !isSuccess })
    state.msgErrorHistoryCheque = msg
    state.historyCheque.push(...data)
  })
  on(cancellation.start, (state) => {
    change(state, { isDeleteCheque: true, isSuccessDeleteCheque: false, isErrorDeleteCheque: false })
    state.msgErrorDeleteCheque = ''
  })
  on(cancellation.stop, (state, { isSuccess, data, msg }) => {
    change(state, {
      isDeleteCheque: false,
      isSuccessDeleteCheque: isSuccess,
      isErrorDeleteCheque: !isSuccess,
    })
    state.msgErrorDeleteCheque = msg
    if (isSuccess && data.length > 0) state.listCheque = data
  })

  on(history.start, (state, { isLoadMore }) => {
    change(state, { isFetchingHistoryPoint: !isLoadMore, isLoadMoreHistoryPoint: isLoadMore })
    change(state, { isSuccessHistoryPoint: false, isErrorHistoryPoint: false, msgErrorHistoryPoint: '' })
    if (!isLoadMore) state.historyPoint = []
  })
  on(history.stop, (state, { isSuccess, data, msg, isRefetching }) => {
    change(state, { isFetchingHistoryPoint: false, isLoadMoreHistoryPoint: false })
    change(state, { isSuccessHistoryPoint: isSuccess, isErrorHistoryPoint: !isSuccess })
    state.msgErrorHistoryPoint = msg
    if (!isSuccess) return
    const held = state.historyPoint
    state.historyPoint = isRefetching ? data : joinPages(held, data)
    if (!isRefetching && held.length > 0 && state.historyPoint.length === held.length) {
      state.msgErrorHistoryPoint = NO_MORE
    }
  })
  on(months, (state, { data }) => change(state, { pointsWithMonth: data }))
})
