/** The lists of orders, page by page: those being delivered, and the history. */

import { type Call, call, networkTextOr } from '@/features/call'
import type { AppThunk, RootState } from '@/features/slices'
import { service } from '@/foundation/services'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import {
  type OrderFilterGroup,
  type OrderList,
  type OrderPage,
  orders,
  type SaleOrderItem,
} from '../state/trackOrderReducer'

const PAGE = 10
const HOUR = 3_600_000

export const ORDER_STATUS_FILTER: OrderFilterGroup = {
  title: { brandId: -1, brandName: 'Trạng thái đơn hàng' },
  data: [
    { brandId: -1, brandName: 'Tất cả' },
    { brandId: 0, brandName: 'Hoàn Tất' },
    { brandId: 1, brandName: 'Đã huỷ' },
  ],
}

type Reply = {
  isSyncingData?: boolean | null
  listBrandSO?: OrderFilterGroup['data'] | null
  listSaleOrders?: SaleOrderItem[] | null
}

type Held = OrderPage & { isFetching: boolean }

function listIn({ trackOrderReducer: state }: RootState, isHistory: OrderList): Held {
  const { dataOrderDelivering, dataFilter = [], totalRow, fetchingData } = state.dataTrackOrderDelivering
  return isHistory === 0
    ? { data: dataOrderDelivering, dataFilter, totalRow, isFetching: fetchingData }
    : { ...state, data: state.dataTrackOrder, isFetching: state.fetchingData }
}

/** Pages overlap when the last one wasn't full. */
function join(held: SaleOrderItem[], page: SaleOrderItem[]): SaleOrderItem[] {
  const known = new Set(held.map(({ saleorderId }) => saleorderId))
  return [...held, ...page.filter(({ saleorderId }) => !known.has(saleorderId))]
}

function toPage({ listSaleOrders, listBrandSO }: Reply, held: SaleOrderItem[] = []): OrderPage {
  if (!listSaleOrders?.length) return { data: [], dataFilter: [], totalRow: 0 }
  const chains = { title: { brandId: 1, brandName: 'Đơn hàng' }, data: listBrandSO ?? [] }
  return {
    data: [{ title: {}, data: join(held, listSaleOrders) }],
    dataFilter: [ORDER_STATUS_FILTER, chains],
    totalRow: listSaleOrders[0].totalRow,
  }
}

type Filter = { isStatus?: number; brandID?: number }
type Page = { pageIndex: number; pageSize: number }
type Events = { start: () => { type: string }; succeed: (reply: Reply) => { type: string } }

/** All loads of one list fill the same slot. Who asks while its first page loads gets that page. */
const load = (isHistory: OrderList, { isStatus = -1, brandID = -1 }: Filter, page: Page, events: Events) =>
  call({
    document: queries.get_TrackOrder,
    variables: { inputRequest: { isHistory, isStatus, brandID, ...page } },
    at: 'getSaleOrders',
    text: networkTextOr(),
    slot: `orders ${isHistory}`,
    key: `${isStatus} ${brandID}`,
    isBusy: (state) => listIn(state, isHistory).isFetching,
    events: { ...events, fail: ({ errorReason, code }) => orders.fail(isHistory, errorReason, code) },
  })

type Request = Filter & { isHistory: OrderList | '0' | '1' }

export const GetDataTrackOrderInit =
  (request: Request = { isHistory: 0 }): Call<Reply> =>
  async (dispatch, getState) => {
    // A push message has it as text.
    const isHistory = Number(request.isHistory) as OrderList
    const { dataFilter } = listIn(getState(), isHistory)
    const first = load(
      isHistory,
      request,
      { pageIndex: 1, pageSize: PAGE },
      {
        start: () => orders.start(isHistory, dataFilter),
        succeed: (reply) => {
          if (reply.listSaleOrders?.length) return orders.succeed(isHistory, toPage(reply))
          if (reply.isSyncingData) return orders.sync(isHistory)
          if (!reply.listSaleOrders) throw setCustomError()
          return orders.succeed(isHistory, { data: [], dataFilter, totalRow: 0 })
        },
      },
    )
    const outcome = await dispatch(first)
    if (outcome.error) service('hideLoader')()
    return outcome
  }

export const _RefeshLoadmoreTrackOrder =
  (isRefresh = false, isHistory: OrderList = 0, isStatus = -1, brandID = -1): Call<Reply> =>
  (dispatch, getState) => {
    const section = () => listIn(getState(), isHistory).data[0]
    const pages = section() ? Math.floor(section().data.length / PAGE) : 1
    const page = isRefresh
      ? { pageIndex: 1, pageSize: PAGE * Math.max(pages, 1) }
      : { pageIndex: pages + 1, pageSize: PAGE }
    const events = {
      start: isRefresh ? orders.refresh : orders.loadMore,
      succeed: (reply: Reply) => {
        const hasNoList = reply.listSaleOrders?.length && !section()
        const held = isRefresh ? [] : section()?.data
        return orders.succeed(isHistory, hasNoList ? listIn(getState(), isHistory) : toPage(reply, held))
      },
    }
    return dispatch(load(isHistory, { isStatus, brandID }, page, events))
  }

export const updateArrTrackOrder =
  (data: SaleOrderItem[]): AppThunk =>
  (dispatch, getState) => {
    const { data: sections, dataFilter, totalRow } = listIn(getState(), 1)
    if (!sections[0]) return
    dispatch(orders.succeed(1, { data: [{ title: sections[0].title, data }], dataFilter, totalRow }))
  }

/** Counts the orders of the last two days whose points the customer hasn't confirmed. */
export const countTrackOrderUnverified = () =>
  call({
    document: queries.get_TrackOrder,
    variables: { inputRequest: { isHistory: 1, isStatus: -1, brandID: -1, pageIndex: 1, pageSize: 20 } },
    at: 'listSaleOrders',
    read: (list: SaleOrderItem[]) => list.filter(isUnverified).length,
    events: { succeed: (count) => (count > 0 ? orders.count(count) : []) },
  })

const isUnverified = ({ saleOrderState, isDelivery, totalPoint, deliveryTime, createDate }: SaleOrderItem) =>
  saleOrderState === 0 &&
  (isDelivery === 1 || isDelivery === true) &&
  totalPoint > 0 &&
  (deliveryTime || createDate || 0) + 48 * HOUR > Date.now()
