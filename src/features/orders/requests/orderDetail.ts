/** What the detail screens show of the opened order. */
import { type Call, call, networkTextOr } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { isGrocery, isShopOrder } from '../rules'
import {
  type CashPaymentInfo,
  PAYMENT_FIELDS,
  type PointGroup,
  type PointGroups,
  type PointItem,
  type SaleOrderDetail,
} from '../state/records'
import { codes, detail, points } from '../state/trackOrderReducer'
import { handleDataCodeCard } from './cardCodes'

const interrupted = networkTextOr('Quá trình xử lý tạm gián đoạn. Vui lòng thực hiện lại sau ít phút.')

type Payment = { [Field in keyof CashPaymentInfo]?: number | null } | null

export const getDataCashPayment = (payment?: Payment) =>
  Object.fromEntries(PAYMENT_FIELDS.map((field) => [field, payment?.[field] || 0])) as CashPaymentInfo

const openedRecord = (state: RootState) => state.trackOrderReducer.dataDetailOrder
const openedIn = (state: RootState) => openedRecord(state).data

/** Opens an order; the caller then goes to its screen. */
export const setItemDetailOrder =
  (order: SaleOrderDetail): AppThunk =>
  (dispatch) => {
    dispatch(detail.open(order))
  }

/** Tells one opening of an order from the next, also when it is the same order. */
const opening = (state: RootState) => state.trackOrderReducer.openings

/** What was loaded stays in sight when a silent load fails. */
const failed =
  (getState: () => RootState, silent: boolean) =>
  ({ errorReason, code }: CustomError) =>
    silent && openedRecord(getState()).sussessDetail ? [] : detail.fail(errorReason, code)

type Found<Detail> = Omit<Detail, 'cashPaymentInfo'> & { cashPaymentInfo?: Payment }

/** `silent` keeps on screen what is there; `saleOrderId` and `isCallCRM` come from the history of points. */
export const GetDetailTrackOrder =
  (silent = false, saleOrderId?: string | number, isCallCRM = false): Call<SaleOrderDetail> =>
  (dispatch, getState) => {
    const { brandId, partnerID, saleorderId } = openedIn(getState())
    const id = saleOrderId ?? saleorderId
    const hasGroceryDetail = isCallCRM || (!brandId && !partnerID) || isGrocery({ brandId, partnerID })
    return dispatch(
      call({
        document: hasGroceryDetail ? queries.get_detail_plr_new : queries.get_detail_track_order_new,
        variables: { inputRequest: { saleOrderId: id, partnerID: partnerID ?? null } },
        read: (answer?: { saleOrdersDetail?: Found<SaleOrderDetail> | null } | null): SaleOrderDetail => {
          const found = answer?.saleOrdersDetail
          if (!found) throw setCustomError()
          const cashPaymentInfo = getDataCashPayment(found.cashPaymentInfo)
          if (!hasGroceryDetail || isShopOrder(id)) return { ...found, cashPaymentInfo }
          const { totalPaidPLR: totalPaid, totalRemainPLR: totalRemain } = cashPaymentInfo
          return { ...found, cashPaymentInfo, totalPaid, totalRemain }
        },
        slot: 'order detail',
        key: opening,
        text: (failure) =>
          failure.code === STATUS_CODE_SUCCESS_WITH_ERROR
            ? 'Không tìm thấy thông tin đơn hàng'
            : interrupted(failure),
        events: {
          start: silent ? undefined : detail.start,
          succeed: (found) => {
            const held = openedIn(getState())
            const lines = found.listSaleOrdersDetail ?? []
            const known = (hasGroceryDetail ? lines[0]?.totalAmount : null) ?? held.totalAmount
            const order = { ...held, ...found, totalAmount: found.totalAmount ?? known }
            const cards = lines.flatMap(({ serialNumber }) => handleDataCodeCard(serialNumber ?? []))
            return cards.length > 0 ? [detail.succeed(order), codes.store(cards)] : detail.succeed(order)
          },
          fail: failed(getState, silent),
        },
      }),
    )
  }

/** Loads the details of a visit of the home service. `silent` keeps on screen what is there. */
export const GetDetailCareProductTMS =
  (silent = false): Call<SaleOrderDetail> =>
  (dispatch, getState) => {
    const { saleorderId, erpSaleOrderID, shipmentOrderID } = openedIn(getState())
    const ids = isShopOrder(saleorderId)
      ? { crmSaleOrderID: 0, erpSaleOrderID: saleorderId }
      : // Other apps number their bookings with letters, which make no `crmSaleOrderID`.
        { crmSaleOrderID: Number(saleorderId) || 0, erpSaleOrderID: erpSaleOrderID ?? '' }
    type Answer = {
      cashPaymentInfo?: Payment
      getDetailHistoryByCustomerVudiverResponse?: {
        detailSaleOrderHistory?: Found<SaleOrderDetail> | null
      } | null
    }
    return dispatch(
      call({
        document: queries.getDetailHistoryByCustomerNew,
        variables: { inputRequest: { ...ids, shipmentOrderID: shipmentOrderID ?? '' } },
        at: 'careResponseData',
        read: (answer: Answer): SaleOrderDetail => {
          const booking = answer.getDetailHistoryByCustomerVudiverResponse?.detailSaleOrderHistory
          if (!booking?.listHistoryOrderDetail?.length) throw setCustomError()
          return { ...booking, cashPaymentInfo: getDataCashPayment(answer.cashPaymentInfo) }
        },
        slot: 'order detail',
        key: opening,
        text: interrupted,
        events: {
          start: silent ? undefined : detail.start,
          succeed: (found) => detail.succeed({ ...openedIn(getState()), ...found }),
          fail: failed(getState, silent),
        },
      }),
    )
  }

type Transaction = { [Field in keyof PointItem]?: PointItem[Field] | null }

function getDataPoint(list: Transaction[], status = 'PENDING'): PointGroup {
  const data = list.map((item) => ({
    reason: item.reason ?? '',
    points: item.points ?? 0,
    status: item.status ?? status,
    processTime: item.processTime ?? 0,
    transactionTitle: item.transactionTitle ?? 'Tích điểm',
  }))
  const latest = Math.max(0, ...data.map(({ processTime }) => Number(processTime) || 0))
  const total = data.reduce((sum, item) => sum + item.points, 0)
  return { data, total, processTime: status === 'PENDING' ? latest : 0 }
}

type Transactions = { [Kind in keyof PointGroups]?: Transaction[] | null }

export const getPointBySO = (): Call<PointGroups> => (dispatch, getState) => {
  const { erpSaleOrderID, saleorderId } = openedIn(getState())
  return dispatch(
    call({
      document: queries.getPointBySO,
      variables: { saleOrderID: String(erpSaleOrderID || saleorderId) },
      at: 'getBySOResponse.transactions',
      read: ({ pending, processed }: Transactions): PointGroups => ({
        ...(pending?.length && { pending: getDataPoint(pending) }),
        ...(processed?.length && { processed: getDataPoint(processed, 'PROCESSED') }),
      }),
      text: interrupted,
      key: opening,
      events: {
        start: points.start,
        succeed: (data) => points.stop({ data, isSuccess: true }),
        fail: ({ errorReason: message }) => points.stop({ data: {}, isSuccess: false, message }),
      },
    }),
  )
}
