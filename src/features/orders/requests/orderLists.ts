/** The lists of orders, page by page: those being delivered, and the history. */

import { type Call, call, networkTextOr } from '@/features/request/call'
import { joinPages, nextPage, PAGE_SIZE } from '@/features/request/pages'
import type { AppThunk, RootState } from '@/features/slices'
import { service } from '@/foundation/services'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { isSet } from '../rules'
import type { OrderFilterGroup, SaleOrderItem } from '../state/records'
import { type OrderList, type OrderPage, orders } from '../state/trackOrderReducer'

/** The first option of each group: the one that a cleared filter has. */
const ALL = { brandId: -1, brandName: 'Tất cả' }

export const ORDER_STATUS_FILTER: OrderFilterGroup = {
  title: { brandId: -1, brandName: 'Trạng thái đơn hàng' },
  data: [ALL, { brandId: 0, brandName: 'Hoàn Tất' }, { brandId: 1, brandName: 'Đã huỷ' }],
}

type Reply = {
  isSyncingData?: boolean | null
  listBrandSO?: OrderFilterGroup['data'] | null
  listSaleOrders?: SaleOrderItem[] | null
}

function pageIn({ trackOrderReducer: state }: RootState, isHistory: OrderList): OrderPage {
  const { dataTrackOrder, dataTrackOrderDelivering: delivering } = state
  if (isHistory) return { data: dataTrackOrder, dataFilter: state.dataFilter, totalRow: state.totalRow }
  const { dataOrderDelivering: data, dataFilter = [], totalRow } = delivering
  return { data, dataFilter, totalRow }
}

const isFirstPageLoading = ({ trackOrderReducer: state }: RootState, isHistory: OrderList) =>
  (isHistory ? state : state.dataTrackOrderDelivering).fetchingData

function toPage({ listSaleOrders, listBrandSO }: Reply, held: SaleOrderItem[] = []): OrderPage {
  const page = listSaleOrders ?? []
  const brands = (listBrandSO ?? []).filter(({ brandId }) => brandId !== ALL.brandId)
  const chains = { title: { brandId: 1, brandName: 'Đơn hàng' }, data: [ALL, ...brands] }
  const data = joinPages(held, page, ({ saleorderId }) => saleorderId)
  return {
    data: [{ title: {}, data }],
    dataFilter: [ORDER_STATUS_FILTER, chains],
    // Nothing follows a page that isn't full, whatever the back-end has counted.
    totalRow: page.length < PAGE_SIZE ? data.length : page[0].totalRow,
  }
}

/** What the store is told of a list that was loaded from its beginning. */
function toList(isHistory: OrderList, reply: Reply, dataFilter: OrderFilterGroup[] = []) {
  if (reply.listSaleOrders?.length) return orders.succeed(isHistory, toPage(reply))
  if (reply.isSyncingData) return orders.sync(isHistory)
  if (!reply.listSaleOrders) throw setCustomError()
  return orders.succeed(isHistory, { data: [], dataFilter, totalRow: 0 })
}

type Filter = { isStatus?: number; brandID?: number }
type Page = { pageIndex: number; pageSize: number }
type Events = { start: () => { type: string }; succeed: (reply: Reply) => { type: string } }

/** All loads of one list fill the same slot. */
const load = (
  isHistory: OrderList,
  { isStatus = -1, brandID = -1 }: Filter,
  page: Page,
  events: Events,
  isBusy = (state: RootState) => isFirstPageLoading(state, isHistory),
) =>
  call({
    document: queries.get_TrackOrder,
    variables: { inputRequest: { isHistory, isStatus, brandID, ...page } },
    at: 'getSaleOrders',
    text: networkTextOr(),
    slot: `orders ${isHistory}`,
    key: `${isStatus} ${brandID}`,
    isBusy,
    events: { ...events, fail: ({ errorReason, code }) => orders.fail(isHistory, errorReason, code) },
  })

type Request = Filter & { isHistory: OrderList | '0' | '1' }

export const GetDataTrackOrderInit =
  (request: Request = { isHistory: 0 }): Call<Reply> =>
  async (dispatch, getState) => {
    // A push message has it as text.
    const isHistory = Number(request.isHistory) as OrderList
    const { dataFilter } = pageIn(getState(), isHistory)
    const first = load(
      isHistory,
      request,
      { pageIndex: 1, pageSize: PAGE_SIZE },
      {
        start: () => orders.start(isHistory, dataFilter),
        succeed: (reply) => toList(isHistory, reply, dataFilter),
      },
    )
    const outcome = await dispatch(first)
    if (outcome.error) service('hideLoader')()
    return outcome
  }

/** Loads the pages that the list holds again, all in one request. */
const refresh =
  (isHistory: OrderList, filter: Filter): Call<Reply> =>
  (dispatch, getState) => {
    const held = () => pageIn(getState(), isHistory).data[0]
    const pages = Math.floor((held()?.data.length ?? 0) / PAGE_SIZE)
    const page = { pageIndex: 1, pageSize: PAGE_SIZE * Math.max(pages, 1) }
    const events = {
      start: orders.refresh,
      succeed: (reply: Reply) =>
        reply.listSaleOrders?.length && !held() ? orders.full() : toList(isHistory, reply),
    }
    return dispatch(load(isHistory, filter, page, events))
  }

const loadMore =
  (isHistory: OrderList, filter: Filter, pageIndex?: number): Call<Reply> =>
  async (dispatch, getState) => {
    const list = () => pageIn(getState(), isHistory)
    const { data, totalRow } = list()
    const rows = data[0]?.data
    if (rows && totalRow && rows.length >= totalRow) return { data: {} }

    const page = { pageIndex: pageIndex ?? (rows ? nextPage(rows) : 2), pageSize: PAGE_SIZE }
    let following: number | undefined
    const events = {
      start: orders.loadMore,
      succeed: (reply: Reply) => {
        following = page.pageIndex + 1
        const [held] = list().data
        if (!held) return orders.full()
        const isEnd = !reply.listSaleOrders?.length
        const joined = isEnd ? { ...list(), totalRow: held.data.length } : toPage(reply, held.data)
        return orders.succeed(isHistory, joined)
      },
    }
    // If this list is loading already, this waits for that load and sends nothing: the next page begins where that load
    // ends.
    const outcome = await dispatch(load(isHistory, filter, page, events, () => true))
    // The list has no more orders than before: the load was a refresh, or new orders have pushed known ones onto this
    // page. So the next page is asked for.
    const isKnown =
      rows && outcome.data?.listSaleOrders?.length && list().data[0]?.data.length === rows.length
    return isKnown ? dispatch(loadMore(isHistory, filter, following)) : outcome
  }

export const _RefeshLoadmoreTrackOrder = (
  isRefresh = false,
  isHistory: OrderList = 0,
  isStatus = -1,
  brandID = -1,
): Call<Reply> => (isRefresh ? refresh : loadMore)(isHistory, { isStatus, brandID })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { actionTrackOrder } from '../state/trackOrderReducer'

export const resetTrackOrder = orders.reset

export const updateArrTrackOrder =
  (data: SaleOrderItem[]): AppThunk =>
  (dispatch, getState) => {
    const { data: sections, dataFilter, totalRow } = pageIn(getState(), 1)
    if (!sections[0]) return
    dispatch(orders.succeed(1, { data: [{ title: sections[0].title, data }], dataFilter, totalRow }))
  }

const TWO_DAYS = 172_800_000

const isUnverified = ({ saleOrderState, isDelivery, totalPoint, deliveryTime, createDate }: SaleOrderItem) =>
  saleOrderState === 0 &&
  isSet(isDelivery) &&
  totalPoint > 0 &&
  (deliveryTime || createDate || 0) + TWO_DAYS > Date.now()

/** Counts the orders of the last two days whose points the customer hasn't confirmed. */
export const countTrackOrderUnverified = () =>
  call({
    document: queries.get_TrackOrder,
    variables: { inputRequest: { isHistory: 1, isStatus: -1, brandID: -1, pageIndex: 1, pageSize: 20 } },
    at: 'listSaleOrders',
    read: (list: SaleOrderItem[]) => list.filter(isUnverified).length,
    events: { succeed: (count) => (count > 0 ? orders.count(count) : []) },
  })
