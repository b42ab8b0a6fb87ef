/** The customer's visits of the home service, page by page. */

import { change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'

type Texts<Field extends string> = Record<Field, string | null>
type Numbers<Field extends string> = Record<Field, number | null>

/** What the app reads of a visit; the service tells more. */
export type CareHistoryItem = Texts<'shipmentOrderID' | 'erpSaleOrderID' | 'thumnail'> &
  Texts<'shipmentOrderStatusGroupName'> &
  /** The number that is shown, else `erpSaleOrderID`. */
  Texts<'otherAppVoucherID'> &
  /** 6 when cancelled. */
  Numbers<'shipmentOrderStatusGroupID'> & { createdOrderTime: number | string | null }

const cleanSchedule = {
  fetching: false,
  success: false,
  /** One section with all visits once they are loaded. */
  dataHistory: [] as { title: ''; data: CareHistoryItem[] }[],
  error: false,
  descriptionError: '',
  errorCode: undefined as number | undefined,
  isRefresh: false,
  isLoadMore: false,
  /** The last page has come. */
  isEnd: false,
}

export const historyState = { cleanSchedule }

export const slotOfVisits = (slot: typeof cleanSchedule): RequestSlot<CareHistoryItem[] | undefined> => ({
  data: slot.dataHistory[0]?.data,
  fetching: slot.fetching,
  success: slot.success,
  error: slot.error,
  errorReason: slot.descriptionError,
  errorCode: slot.errorCode ?? -1,
})

export const visits = {
  start: event('FETCHING_CLEAN_SCHEDULE'),
  refresh: event('REFRESH_CARE_PRODUCT'),
  loadMore: event('LOADMORE_CARE_PRODUCT'),
  succeed: event('SUCCESS_HISTORY_CLEAN_SCHEDULE', (data: CareHistoryItem[], isEnd: boolean) => ({
    data: [{ title: '' as const, data }],
    isEnd,
  })),
  fail: event('ERROR_HISTORY_CLEAN_SCHEDULE', (descriptionError: string, errorCode?: number) => ({
    descriptionError,
    errorCode,
  })),
  /** A new booking begins; the history will have it too. */
  reset: event('RESET_CLEAN_SCHEDULE'),
}

export const historyReducer = sliceReducer(historyState, (on) => {
  const replace = (fields: Partial<typeof cleanSchedule>) => (state: typeof historyState) =>
    change(state, { cleanSchedule: { ...cleanSchedule, ...fields } })
  on(visits.start, replace({ fetching: true }))
  on(visits.refresh, (state) => change(state.cleanSchedule, { isRefresh: true, isLoadMore: false }))
  on(visits.loadMore, (state) => change(state.cleanSchedule, { isRefresh: false, isLoadMore: true }))
  on(visits.succeed, (state, { data, isEnd }) => replace({ success: true, dataHistory: data, isEnd })(state))
  // Visits in sight stay when a refresh or a further page fails; a first page has emptied the list when it began.
  on(visits.fail, (state, { descriptionError, errorCode }) => {
    const { dataHistory } = state.cleanSchedule
    replace({ error: true, descriptionError, errorCode, dataHistory })(state)
  })
  on(visits.reset, replace({}))
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const actionHistory = typesOf(visits)
