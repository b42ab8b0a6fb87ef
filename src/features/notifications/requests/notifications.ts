/** The notification centre's calls, and the points that a notification offers. */

import { setBadgeApp } from '@/device/push/badge'
import { areDecided } from '@/features/points/requests/pendingPoints'
import {
  ask,
  type Call,
  call,
  networkTextOr,
  type Outcome,
  settle,
  unlessRefused,
} from '@/features/request/call'
import { reasonOf } from '@/features/request/events'
import type { AppDispatch, AppThunk, RootState } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getInfoUser } from '@/foundation/utils/customer'
import {
  type CustomError,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  setCustomError,
} from '@/network/errors'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { mutations, queries } from '@/network/graphql'
import { deviceInfo } from '@/platform/deviceInfo'
import { listTabNotify, type NotifyFilter, type TabKey } from '../constants'
import {
  getNotSeenNotifies,
  getTabKeyFromParam,
  isAmong,
  markRead,
  markReadAllTabNotify,
  readNotifyExtraData,
  removeItemsFromListDataNotify,
} from '../rules'
import {
  acceptance,
  list,
  type NotifyTabState,
  type PointsDetail,
  rejection,
  saves,
  warranty,
} from '../state/notifiReducer'
import type { NotifyListItem, NotifyPage } from '../state/records'

export const setNotify = list.succeed
export const setCountNotifiy = saves.count
export const updateTabState = saves.tab
export const changeScreenName = saves.entry
export const push_data_detail_maintain = warranty

export const maxPageSize = 10

const slice = (state: RootState) => state.notifiReducer

const readNotice = (notice: NotifyListItem): NotifyListItem => ({
  ...notice,
  dataExtraJson: notice.dataExtraJson && readNotifyExtraData(notice.dataExtraJson),
})

/** `lastID` is the id after which the page begins, -1 for the newest notifications. */
const pageOf = (filter: NotifyFilter, pageNumber: number, lastID: number) =>
  ({
    document: queries.getListNotifyByCustomer,
    variables: { pageNumber, pageSize: maxPageSize, lastID, typeNotifyVudiver: filter },
    at: 'getListNotifyByCustomer.dataNotifyByCustomer',
    read: ({ listDataNotify, ...totals }: Partial<NotifyPage>): NotifyPage => ({
      ...totals,
      listDataNotify: (listDataNotify ?? []).map(readNotice),
    }),
    text: networkTextOr(),
    // All pages of a tab share a slot, so that a further page never ends up below rows that were loaded anew.
    slot: `notifications ${filter}`,
  }) as const

/**
 * The rows to keep below a first page that was loaded anew. None when its last row isn't among those held: there would
 * be a gap.
 */
function olderThan(page: NotifyListItem[], held: NotifyListItem[]): NotifyListItem[] {
  const place = held.findIndex(({ id }) => id === page.at(-1)?.id)
  return place < 0 ? [] : held.slice(place + 1)
}

/** Stores a page. It reads the store only now, as the other tab may have changed while the page was on its way. */
const showPage =
  (tabKey: TabKey | null, found: NotifyPage, { pageIndex = 0, keepsOlder = false } = {}): AppThunk =>
  (dispatch, getState) => {
    const { data, dataTabNotify } = slice(getState())
    const isFullNotifi = found.listDataNotify.length < maxPageSize
    const join = (held: NotifyListItem[]) => [...(pageIndex > 0 ? held : []), ...found.listDataNotify]
    const recent = join(data.listDataNotify)
    const held = tabKey && dataTabNotify[tabKey]
    const older =
      held && keepsOlder && !isFullNotifi ? olderThan(found.listDataNotify, held.listDataNotify) : []
    const tab = held && {
      ...held,
      ...found,
      listDataNotify: [...join(held.listDataNotify), ...older],
      fetching: false,
      success: true,
      ...(older.length === 0 && { isFullNotifi, currentPageIndex: pageIndex }),
    }
    const tabs = tab ? { ...dataTabNotify, [tabKey]: tab } : dataTabNotify
    dispatch(setNotify({ ...found, listDataNotify: recent, isFullNotifi }, getNotSeenNotifies(recent), tabs))
  }

/**
 * Loads a tab from its newest notification on. With `keepsOlder` further pages stay, so that customers who come back to
 * the list find their place in it.
 */
export function getUserNotify({ isRefetching = false, keepsOlder = false } = {}, filter: NotifyFilter = []) {
  const tabKey = getTabKeyFromParam(filter)
  const tell = (state: Partial<NotifyTabState>) => (tabKey ? [updateTabState(tabKey, state)] : [])
  return call({
    ...pageOf(filter, 0, -1),
    events: {
      start: () => [
        isRefetching ? list.refresh() : list.start(),
        ...tell({ fetching: true, success: false, error: false, descriptionError: '' }),
      ],
      succeed: (page: NotifyPage) => showPage(tabKey, page, { keepsOlder }),
      fail: (failure) => [
        ...tell({
          fetching: false,
          success: false,
          error: true,
          descriptionError: failure.errorReason,
          code: failure.code,
        }),
        list.fail(failure),
      ],
    },
  })
}

/** Looks for new notifications in all tabs. What is in sight stays. */
export const refreshNotify = (): AppThunk => (dispatch) => {
  for (const { notifyTypeKeyFilter } of listTabNotify) {
    void dispatch(getUserNotify({ isRefetching: true, keepsOlder: true }, notifyTypeKeyFilter))
  }
}

/** Does nothing while there is no page to follow, or while the first one loads anew. */
export const loadMoreNotifi =
  (filter: NotifyFilter): Call<NotifyPage> =>
  async (dispatch, getState) => {
    const tabKey = getTabKeyFromParam(filter)
    const lastIn = (state: RootState) => tabKey && slice(state).dataTabNotify[tabKey].listDataNotify.at(-1)
    const last = lastIn(getState())
    if (!tabKey || !last || slice(getState()).dataTabNotify[tabKey].fetching) return {}
    const pageIndex = slice(getState()).dataTabNotify[tabKey].currentPageIndex + 1
    return dispatch(
      call({
        ...pageOf(filter, pageIndex, last.id),
        isBusy: () => true,
        key: last.id,
        events: {
          // The page is dropped if the list ends with another row by now, because it wouldn't fit below that.
          succeed: (page: NotifyPage) =>
            lastIn(getState())?.id === last.id ? showPage(tabKey, page, { pageIndex }) : [],
        },
      }),
    )
  }

/** Brings the badges up to date. */
export const getCountNotifi = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { data } = await dispatch(
    call({
      document: queries.countNotifi,
      variables: { isSee: false },
      at: 'countNotify',
      read: ({ isSeeNotify }: { isSeeNotify?: number | null }) => isSeeNotify ?? null,
      slot: saves.count.type,
    }),
  )
  if (typeof data === 'number') setBadgeApp(data)
}

export const markSilentNotifi = getCountNotifi

/** Shows them as read at once, and tells the back-end. */
export const markReadNotifi =
  (ids: (number | string)[]): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { data, dataTabNotify, totalAllNotify } = slice(getState())
    const listDataNotify = markRead(data.listDataNotify, ids)
    dispatch(
      setNotify(
        { ...data, listDataNotify },
        getNotSeenNotifies(listDataNotify),
        markReadAllTabNotify(dataTabNotify, ids),
      ),
    )
    dispatch(setCountNotifiy(totalAllNotify - 1))
    return dispatch(call({ document: mutations.markReadNotifi, variables: { notifyID: ids.map(Number) } }))
  }

function textOfDeletion({ code }: CustomError): string {
  const { gender, fullName } = getInfoUser()
  if (code !== STATUS_CODE_MOBLIE_NETWORK && code !== STATUS_CODE_NETWORK) return TXT_ERROR_SYSTEM(gender)
  return [gender, fullName, 'vui lòng kiểm tra lại kết nối mạng và thử lại'].filter(Boolean).join(' ')
}

/** `deletesAll` means all notifications of the filter, also those that haven't been loaded. */
export const deleteNotifi =
  (ids: number[], deletesAll = false, filter: NotifyFilter = []): AppThunk<Promise<Outcome<unknown>>> =>
  async (dispatch) => {
    const common = { text: textOfDeletion, events: { succeed: () => forget(ids, deletesAll) } }
    const chosen = {
      document: mutations.deleteNotifi,
      variables: { notifyID: ids },
      at: 'deleteNotify',
    } as const
    const outcome = await withLoader<Outcome<unknown>>(
      deletesAll
        ? dispatch(
            call({
              document: mutations.deleteAllNotifi,
              variables: { typeNotifyVudiver: filter },
              at: 'deleteAllNotify',
              key: String(filter),
              landed: async () => {
                const page = await settle(dispatch(getUserNotify({}, filter)))
                return page?.listDataNotify.length === 0 ? {} : undefined
              },
              ...common,
            }),
          )
        : dispatch(
            call({
              ...chosen,
              key: String(ids),
              // It can't be looked up, as the notifications may be on any page. So it is sent again: deleting twice
              // does no harm.
              landed: () => unlessRefused(ask({ ...chosen, landed: true })),
              ...common,
            }),
          ),
      'Đang xoá thông báo',
    )
    if (outcome.error) tell({ message: outcome.error.errorReason })
    return outcome
  }

const forget =
  (ids: number[], deletesAll: boolean): AppThunk =>
  (dispatch, getState) => {
    const { data, dataTabNotify } = slice(getState())
    const isGone = isAmong(ids)
    const listDataNotify = data.listDataNotify.filter((item) => !isGone(item))
    dispatch(
      setNotify(
        { ...data, listDataNotify },
        getNotSeenNotifies(listDataNotify),
        removeItemsFromListDataNotify(dataTabNotify, ids),
      ),
    )
    for (const { id, notifyTypeKeyFilter } of listTabNotify) {
      // A page that is on its way may still hold what has gone.
      if (deletesAll || dataTabNotify[id].fetching) void dispatch(getUserNotify({}, notifyTypeKeyFilter))
    }
  }

/** The back-end knows two kinds of phones; browsers count as the second. */
export const thisPhone = { device: `VUDIVER_${deviceInfo.os === 'ios' ? 'IOS' : 'ANDROID'}` }

/** Whether the back-end sends pushes to this phone; null while nobody has decided. */
export const getSettingNotifi = () =>
  call({
    document: queries.getSettingNotifi,
    variables: thisPhone,
    at: 'getStateSettingNotify.dataStateSetting',
    read: ([setting]: { settingValue: boolean | null }[]) => setting?.settingValue ?? null,
  })

/** Tells the back-end whether it may send pushes to this phone. `checksFirst` spares a write that changes nothing. */
export const settingNotifi =
  (allowNotify: boolean, checksFirst = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (checksFirst) {
      const { data, error } = await dispatch(getSettingNotifi())
      const isSignedOut = data === undefined && !error
      if (isSignedOut) return
      if (data === allowNotify) {
        dispatch(saves.isAllowed(allowNotify))
        return
      }
    }
    await dispatch(
      call({
        document: mutations.settingNotifi,
        variables: { ...thisPhone, allowNotify },
        at: 'updateStateSettingNotify',
        events: { succeed: () => saves.isAllowed(allowNotify) },
      }),
    )
  }

type PointsAnswer = {
  isError?: boolean | null
  applyPointReponse?: { status?: string | null; statusMessage?: string | null } | null
}
const APPLIED = 'KRV001'

function readApplied(answer?: PointsAnswer | null) {
  const { status, statusMessage } = answer?.applyPointReponse ?? {}
  if (!answer?.applyPointReponse) throw setCustomError()
  if (answer.isError || status !== APPLIED) {
    throw setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, status ?? '', statusMessage ?? '')
  }
  return answer.applyPointReponse
}

const landed = (entryKey: string) => async (dispatch: AppDispatch) =>
  (await dispatch(areDecided([entryKey]))) ? {} : undefined

/** Takes the buttons from a row whose points are decided. The list may fail to load anew. */
const closeOffer =
  (idNotify: number): AppThunk =>
  (dispatch, getState) => {
    const listDataNotify = slice(getState()).dataTabNotify.all.listDataNotify.map((notice) =>
      notice.id === idNotify
        ? { ...notice, dataExtraJson: { ...notice.dataExtraJson, saleOrderState: 1 } }
        : notice,
    )
    dispatch(updateTabState('all', { listDataNotify }))
  }

const settling = (events: typeof acceptance | typeof rejection, idNotify: number, detail: PointsDetail) => ({
  start: () => events.start({ detail }),
  succeed: () => [events.stop({ success: true, descriptionError: {} }), closeOffer(idNotify)],
  fail: (failure: CustomError) => events.stop({ success: false, descriptionError: reasonOf(failure) }),
})

/** Takes the points that a notification offers. */
export const startAcceptPoint = (entryKey: string, idNotify: number, detail: PointsDetail) =>
  call({
    document: mutations.acceptPoint,
    variables: { entryKey, idNotify },
    read: readApplied,
    key: entryKey,
    landed: landed(entryKey),
    events: settling(acceptance, idNotify, detail),
  })

/** `note` is the customer's reason, if they gave one. */
export const startRejectPoint = (entryKey: string, idNotify: number, detail: PointsDetail, note = '') =>
  call({
    document: mutations.rejectPoint,
    variables: { entryKey, idNotify, note },
    read: readApplied,
    key: entryKey,
    landed: landed(entryKey),
    events: settling(rejection, idNotify, detail),
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { actionNotifi } from '../state/notifiReducer'

/** Raises the number of unseen notifications. */
export const hydroponicNotifi =
  (added: number): AppThunk =>
  (dispatch, getState) =>
    dispatch(setCountNotifiy(slice(getState()).totalAllNotify + added))
