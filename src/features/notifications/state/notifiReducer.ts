/** The tabs of the notification centre, the number of unseen notifications, and what an opened one leads to. */
import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { RequestSlot } from '@/features/request/requestSlot'
import type { CustomError } from '@/network/errors'
import type { TabKey } from '../constants'
import type { NotifyExtraData, NotifyListItem, NotifyPage } from './records'

export const initialNotifyData = { isFullNotifi: false, listDataNotify: [] as NotifyListItem[] }

const tab = {
  ...initialNotifyData,
  fetching: false,
  success: false,
  error: false,
  descriptionError: '',
  code: -1,
  /** The page that was loaded last, from 0. */
  currentPageIndex: 0,
}
export type NotifyTabState = typeof tab & Omit<NotifyPage, 'listDataNotify'>
export type NotifyTabs = Record<TabKey, NotifyTabState>

export const slotOfNotices = (tab: NotifyTabState): RequestSlot<NotifyListItem[]> => ({
  data: tab.listDataNotify,
  fetching: tab.fetching,
  success: tab.success,
  error: tab.error,
  errorReason: tab.descriptionError,
  errorCode: tab.code,
})

export const initialDataTabNotify: NotifyTabs = { all: tab, bill: tab }

/** The screen that a downloaded feature module opens with. */
type EntryHint = { screenName?: string | null }
export type PointsDetail = { saleOrderId?: string | null; points?: number | null }

export const notifiState = {
  fetching: false,
  success: false,
  isSucces: false,
  error: false,
  descriptionError: {} as Record<string, unknown>,
  isSuccessAcpt: false,
  isSuccessReject: false,
  detail: {} as PointsDetail,
  /** The page that any tab loaded last; screens show the tabs. */
  data: initialNotifyData as typeof initialNotifyData & NotifyPage,
  dataTabNotify: initialDataTabNotify,
  /** How many haven't been seen. */
  totalAllNotify: 0,
  notSeenData: [] as NotifyListItem[],
  /** Whether the back-end sends pushes to this phone. */
  isAllowNotify: false,
  content: {} as EntryHint,
  dataDetailMaintain: null as NotifyExtraData | null,
}

export const list = {
  start: event('START_FETCHING_GET_NOTIFI'),
  refresh: event('START_REFETCHING_GET_NOTIFI'),
  succeed: event(
    'SUCCESS_GET_NOTIFI',
    (data: Partial<typeof notifiState.data>, notSeenData: NotifyListItem[], tabData?: NotifyTabs) => ({
      data,
      notSeenData,
      tabData,
    }),
  ),
  fail: event('ERROR_GET_NOTIFI', ({ code, errorReason: msg }: CustomError) => ({ error: { code, msg } })),
}
export const saves = {
  tab: event('TAB_START_FETCHING_GET_NOTIFI', (tabKey: TabKey, newState: Partial<NotifyTabState>) => ({
    tabKey,
    newState,
  })),
  count: event('SET_COUNT_NOTIFI', (totalAllNotify: number) => ({ totalAllNotify })),
  isAllowed: event('GET_IS_ALLOW_SEND_NOTI', carrying<boolean>),
  entry: event('CHANGE_SCREEN_NAME', carrying<EntryHint>),
}
export const warranty = event('PUSH_DATA_DETAIL_MAINTAIN', carrying<NotifyExtraData>)

type Ended = { success: boolean; descriptionError: { type?: string | number; message?: string } }
export const acceptance = {
  start: event('START_ACCEPT_POINT', carrying<{ detail: PointsDetail }>),
  stop: event('STOP_ACCEPT_POINT', carrying<Ended>),
}
export const rejection = {
  start: event('START_REJECT_POINT', carrying<{ detail: PointsDetail }>),
  stop: event('STOP_REJECT_POINT', carrying<Ended>),
}

export const actionNotifi = typesOf(list, saves, acceptance, rejection)

const loading = { fetching: true, success: false, isSucces: false, error: false, descriptionError: {} }

export const notifiReducer = sliceReducer(notifiState, (on) => {
  on(list.start, (state) => change(state, { ...loading, data: initialNotifyData }))
  on(list.refresh, (state) => change(state, loading))
  on(list.succeed, (state, { data, notSeenData, tabData = state.dataTabNotify }) =>
    change(state, {
      ...loading,
      fetching: false,
      success: true,
      isSucces: true,
      data: { ...initialNotifyData, ...data },
      dataTabNotify: tabData,
      notSeenData,
    }),
  )
  on(list.fail, (state, { error: descriptionError }) =>
    change(state, { ...loading, fetching: false, error: true, data: initialNotifyData, descriptionError }),
  )
  on(saves.tab, ({ dataTabNotify }, { tabKey, newState }) => change(dataTabNotify[tabKey], newState))
  on(saves.count, (state, { totalAllNotify }) => change(state, { totalAllNotify }))
  on(saves.isAllowed, (state, { data: isAllowNotify }) => change(state, { isAllowNotify }))
  on(saves.entry, (state, { data: content }) => change(state, { content }))
  on(warranty, (state, { data: dataDetailMaintain }) => change(state, { dataDetailMaintain }))

  for (const { start } of [acceptance, rejection]) {
    on(start, (state, { data: { detail } }) =>
      change(state, { isSuccessAcpt: false, isSuccessReject: false, detail, descriptionError: {} }),
    )
  }
  on(acceptance.stop, (state, { data: { success: isSuccessAcpt, descriptionError } }) =>
    change(state, { isSuccessAcpt, descriptionError }),
  )
  on(rejection.stop, (state, { data: { success: isSuccessReject, descriptionError } }) =>
    change(state, { isSuccessReject, descriptionError }),
  )
})
