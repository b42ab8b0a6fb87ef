/** What the detail screens show of the opened order. */

import { type Call, call, networkTextOr } from '@/features/call'
import type { AppThunk, RootState } from '@/features/slices'
import { STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import {
  codes,
  detail,
  type PointGroups,
  type PointItem,
  points,
  type SaleOrderDetail,
} from '../state/trackOrderReducer'

const GROCERY = { brandId: 3, partnerID: 5 }
const interrupted = networkTextOr('Quá trình xử lý tạm gián đoạn. Vui lòng thực hiện lại sau ít phút.')

const PAYMENT_FIELDS = [
  'cashVND',
  'refundMoney',
  'moneyCard',
  'moneyBankTransferQRCode',
  'moneyBankTransfer',
  'moneyBankTransferOnline',
  'moneyCusCredit',
  'giftVoucherAmount',
  'vudiverPoint',
  'totalmoneyPLR',
  'moneycardPLR',
  'moneybanktransferPLR',
  'totalvoucherdiscountPLR',
  'totalgiftvoucheramount',
  'loyaltypointPLR',
  'totalRemainPLR',
  'totalPaidPLR',
  'roundmoneyPLR',
  'discountMoney',
] as const

type Payment = { [Field in (typeof PAYMENT_FIELDS)[number]]?: number | null } | null

/** The payment lines in the order in which they are shown. */
export const getDataCashPayment = (payment?: Payment) =>
  Object.fromEntries(PAYMENT_FIELDS.map((field) => [field, payment?.[field] || 0])) as {
    [Field in (typeof PAYMENT_FIELDS)[number]]: number
  }

const openedIn = (state: RootState) => state.trackOrderReducer.dataDetailOrder.data

/** Opens an order; the caller then goes to its screen. */
export const setItemDetailOrder =
  (order: SaleOrderDetail): AppThunk =>
  (dispatch) => {
    dispatch(detail.open(order))
  }

/** Events of a detail load, for as long as the same order is open. */
const eventsOf = (silent: boolean, getState: () => RootState, store: (found: SaleOrderDetail) => Told) => {
  const { saleorderId } = openedIn(getState())
  const isOpen = () => openedIn(getState()).saleorderId === saleorderId
  return {
    start: silent ? undefined : detail.start,
    succeed: (found: SaleOrderDetail) => (isOpen() ? store(found) : []),
    fail: (failure: { errorReason: string; code: number }) =>
      isOpen() ? detail.fail(failure.errorReason, failure.code) : [],
  }
}
type Told = { type: string }[]

export const GetDetailTrackOrder =
  (silent = false, saleOrderId?: string, isCallCRM = false): Call<SaleOrderDetail> =>
  (dispatch, getState) => {
    const { brandId, partnerID, ...opened } = openedIn(getState())
    const id = saleOrderId ?? opened.saleorderId
    const isGrocery =
      isCallCRM || (!brandId && !partnerID) || brandId === GROCERY.brandId || partnerID === GROCERY.partnerID
    type Found = SaleOrderDetail & { cashPaymentInfo?: Payment }
    return dispatch(
      call({
        document: isGrocery ? queries.get_detail_plr_new : queries.get_detail_track_order_new,
        variables: { inputRequest: { saleOrderId: id, partnerID: partnerID ?? null } },
        read: (answer?: { saleOrdersDetail?: Found | null } | null): SaleOrderDetail => {
          const found = answer?.saleOrdersDetail
          if (!found) throw setCustomError()
          const cashPaymentInfo = getDataCashPayment(found.cashPaymentInfo)
          if (!isGrocery || id?.includes('SO')) return { ...found, cashPaymentInfo }
          const { totalPaidPLR: totalPaid, totalRemainPLR: totalRemain } = cashPaymentInfo
          return { ...found, cashPaymentInfo, totalPaid, totalRemain }
        },
        slot: 'order detail',
        text: (failure) =>
          failure.code === STATUS_CODE_SUCCESS_WITH_ERROR
            ? 'Không tìm thấy thông tin đơn hàng'
            : interrupted(failure),
        events: eventsOf(silent, getState, (found) => {
          const lines = found.listSaleOrdersDetail ?? []
          const held = openedIn(getState())
          const totalAmount = (isGrocery && lines[0]?.totalAmount) || held.totalAmount
          const cards = lines.flatMap(({ serialNumber }) => handleDataCodeCard(serialNumber ?? []))
          return [
            detail.succeed({ ...held, totalAmount, ...found }),
            ...(cards.length > 0 ? [codes.store(cards)] : []),
          ]
        }),
      }),
    )
  }

/** Lines for codes that the customer has not asked to see. */
export const handleDataCodeCard = (serialNumbers: string[]) =>
  serialNumbers.map((serialNumber) => ({ serialNumber, transactionIMEI: '', expiryDate: '', isShow: false }))

export const GetDetailCareProductTMS =
  (silent = false): Call<SaleOrderDetail> =>
  (dispatch, getState) => {
    const { saleorderId, erpSaleOrderID = '', shipmentOrderID = '' } = openedIn(getState())
    const id = String(saleorderId)
    const ids = id.includes('SO')
      ? { crmSaleOrderID: 0, erpSaleOrderID: id }
      : { crmSaleOrderID: Number(id), erpSaleOrderID }
    type History = SaleOrderDetail & { listHistoryOrderDetail?: unknown[] | null }
    type Found = {
      cashPaymentInfo?: Payment
      getDetailHistoryByCustomerVudiverResponse?: { detailSaleOrderHistory?: History | null } | null
    }
    return dispatch(
      call({
        document: queries.getDetailHistoryByCustomerNew,
        variables: { inputRequest: { ...ids, shipmentOrderID } },
        at: 'careResponseData',
        read: (found: Found): SaleOrderDetail => {
          const booking = found.getDetailHistoryByCustomerVudiverResponse?.detailSaleOrderHistory
          if (!booking?.listHistoryOrderDetail?.length) throw setCustomError()
          return { ...booking, cashPaymentInfo: getDataCashPayment(found.cashPaymentInfo) }
        },
        slot: 'order detail',
        text: interrupted,
        events: eventsOf(silent, getState, (found) => [
          detail.succeed({ ...openedIn(getState()), ...found }),
        ]),
      }),
    )
  }

type Transactions = {
  [Kind in keyof PointGroups]?: { [Field in keyof PointItem]?: PointItem[Field] | null }[] | null
}

function getDataPoint(list: NonNullable<Transactions['pending']>, status = 'PENDING') {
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

export const getPointBySO = (): Call<PointGroups> => (dispatch, getState) => {
  const { erpSaleOrderID, saleorderId } = openedIn(getState())
  return dispatch(
    call({
      document: queries.getPointBySO,
      variables: { saleOrderID: erpSaleOrderID || saleorderId },
      at: 'getBySOResponse.transactions',
      read: ({ pending, processed }: Transactions): PointGroups => ({
        ...(pending?.length && { pending: getDataPoint(pending) }),
        ...(processed?.length && { processed: getDataPoint(processed, 'PROCESSED') }),
      }),
      text: interrupted,
      events: {
        start: points.start,
        succeed: (data) => points.stop({ data, isSuccess: true }),
        fail: ({ errorReason: message }) => points.stop({ data: {}, isSuccess: false, message }),
      },
    }),
  )
}
