/** Loads how points came and went, and makes, lists and cancels the vouchers that customers get for points. */

import { ask, type Call, call, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { CHEQUE_STATE } from '@/foundation/constants/enum'
import { tell } from '@/foundation/overlays/tell'
import { service } from '@/foundation/services'
import { getInfoUser } from '@/foundation/utils/customer'
import { convert_format_DDMMYY_currentDay, formatWith, getExpriedDay } from '@/foundation/utils/date'
import { convertNumberToPointString, formatDisplayPoint } from '@/foundation/utils/number'
import { capitalize } from '@/foundation/utils/text'
import {
  type CustomError,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  setCustomError,
} from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import {
  cancellation,
  creation,
  history,
  type MonthPointSummary,
  months,
  NO_MORE,
  type PointHistoryEntry,
  type PointVoucher,
  pastVouchers,
  validVouchers,
} from '../state/spentPointReducer'

export { NO_MORE } from '../state/spentPointReducer'

export const HISTORY_PAGE = 12

type Fields<Names extends string> = { [Name in Names]?: string | number | null }

const amountsOf = (point: string | number | null | undefined) => ({
  point: formatDisplayPoint(point ?? -1, ''),
  stringPoints: convertNumberToPointString(point ?? -1) ?? '',
})
const textOf = (value?: string | number | null) => String(value ?? '')

type ServerEntry = Fields<
  | 'pointInformationCode'
  | 'voucherconcern'
  | 'point'
  | 'pointTypeID'
  | 'thumnailBranch'
  | 'pointType'
  | 'pointInformationID'
  | 'pointInformation'
  | 'partnerID'
  | 'partnerName'
  | 'createDate'
>

export const setItemPointOfList = (entry: ServerEntry): PointHistoryEntry => ({
  partnerID: Number(entry.partnerID ?? 0),
  partnerName: textOf(entry.partnerName),
  pointInformation: textOf(entry.pointInformation),
  pointInformationID: Number(entry.pointInformationID ?? -1),
  pointType: textOf(entry.pointType),
  pointTypeID: Number(entry.pointTypeID ?? -1),
  ...amountsOf(entry.point),
  thumnailBranch: textOf(entry.thumnailBranch),
  createDate: formatWith(entry.createDate ?? '', 'HH:mm - DD/MM/YYYY'),
  monthOfYear: formatWith(entry.createDate ?? '', 'MM/YYYY'),
  voucherconcern: textOf(entry.voucherconcern),
  pointInformationCode: textOf(entry.pointInformationCode),
})

const NO_HISTORY = 'Lỗi khi lấy lịch sử điểm'
const refusal = (text: string) => setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, '', text)

type HistoryRequest = { pageIndex: number; pageSize: number; isRefetching?: boolean }
type HistoryAnswer = {
  isError?: boolean | null
  messageDetail?: string | null
  pointHistoryResponse?: { listPointHistoryInfo?: ServerEntry[] | null } | null
}

/** A refetch leaves the list in sight until the new one has come. */
export const getListHistoryPoint = (
  { pageIndex, pageSize, isRefetching = false }: HistoryRequest = { pageIndex: 1, pageSize: HISTORY_PAGE },
) => {
  const isFurther = pageIndex > 1 && !isRefetching
  return call({
    document: queries.getHistoryPoint,
    variables: { request: { pageIndex, pageSize } },
    slot: history.start.type,
    // When a notification opens the list, both the notification and the screen load it: one of the two requests will
    // do.
    isBusy: () => true,
    key: `${pageIndex} ${pageSize} ${isRefetching}`,
    read: (answer?: HistoryAnswer | null) => {
      if (answer?.isError) throw refusal(answer.messageDetail || NO_HISTORY)
      if (!answer?.pointHistoryResponse) throw refusal(NO_HISTORY)
      return (answer.pointHistoryResponse.listPointHistoryInfo ?? []).map(setItemPointOfList)
    },
    events: {
      start: isRefetching ? undefined : () => history.start(isFurther),
      succeed: (list) =>
        history.stop(true, list, list.length === 0 && isFurther ? NO_MORE : '', isRefetching),
      fail: ({ errorReason }) => history.stop(false, [], errorReason, isRefetching),
    },
  })
}

type MonthsRequest = { pageIndex?: number; pageSize?: number; queryType?: number }
type MonthsAnswer = {
  pointHistoryResponse?: { listERPPointHistoryByMonth?: MonthPointSummary[] | null } | null
}

/** This load and the making of a voucher share the flag `isFetching`, so they never run at the same time. */
export const getHisPtsAccordMonth =
  ({ pageIndex = 1, pageSize = 6, queryType = 0 }: MonthsRequest = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().spentPointReducer.isFetching) return
    await dispatch(
      call({
        document: queries.getHistoryPointAccordingMonth,
        variables: { request: { pageIndex: String(pageIndex), pageSize: String(pageSize), queryType } },
        slot: months.type,
        read: (answer?: MonthsAnswer | null) =>
          answer?.pointHistoryResponse?.listERPPointHistoryByMonth ?? [],
        events: {
          start: creation.start,
          succeed: (list) => [months(list), creation.stop(false)],
          fail: () => creation.stop(false),
        },
      }),
    )
  }

type ServerCheque = Fields<
  'status' | 'statusMessage' | 'chequeCode' | 'points' | 'expiredDate' | 'chequeID' | 'vudiverTransactionID'
>

export const setItemCheque = (cheque?: ServerCheque | null) => ({
  status: cheque?.status ?? '',
  statusMessage: cheque?.statusMessage ?? '',
  chequeCode: cheque?.chequeCode ?? '',
  stringPoints: convertNumberToPointString(cheque?.points ?? '') ?? '',
  points: amountsOf(cheque?.points).point,
  expiredDate: getExpriedDay(cheque?.expiredDate ?? ''),
  chequeID: cheque?.chequeID ?? -1,
  vudiverTransactionID: cheque?.vudiverTransactionID ?? '',
})

type ServerVoucher = Fields<
  | 'customerID'
  | 'chequeID'
  | 'point'
  | 'isLocked'
  | 'chequeCode'
  | 'chequeState'
  | 'createdDate'
  | 'expiredDate'
  | 'cancelDate'
  | 'usedDate'
>

const dayOf = (value?: string | number | null) => formatWith(value ?? '', 'DD/MM/YYYY')

export const setItemCheuqeOfList = (voucher: ServerVoucher): PointVoucher => ({
  customerID: textOf(voucher.customerID),
  chequeID: textOf(voucher.chequeID),
  chequeState: voucher.chequeState ? Number(voucher.chequeState) : '',
  chequeCode: textOf(voucher.chequeCode),
  ...amountsOf(voucher.point),
  isLocked: voucher.isLocked === 1,
  createdDate: dayOf(voucher.createdDate),
  expiredDate: dayOf(voucher.expiredDate),
  cancelDate: dayOf(voucher.cancelDate),
  usedDate: dayOf(voucher.usedDate),
})

type VouchersAnswer = {
  isError?: boolean | null
  messageDetail?: string | null
  chequeByCustomer?: { listChequeInfo?: ServerVoucher[] | null } | null
}

function listIn(answer?: VouchersAnswer | null) {
  if (answer && answer.isError !== false) throw refusal(answer.messageDetail ?? '')
  if (!answer?.chequeByCustomer) throw setCustomError()
  return answer.chequeByCustomer.listChequeInfo
}

const NEWEST = { pageIndex: '1', pageSize: '50' }
const askValidVouchers = () =>
  ask({
    document: queries.getListCheque,
    variables: { request: { ...NEWEST, isHistory: 2 } },
    read: (answer?: VouchersAnswer | null) => listIn(answer) ?? [],
  })

/** `isHistory` tells the back-end which of the two lists is meant. */
const vouchersOf =
  (isHistory: 1 | 2, { start, stop }: typeof validVouchers | typeof pastVouchers) =>
  (pageIndex = 1, pageSize = 10) =>
    call({
      document: queries.getListCheque,
      variables: { request: { pageIndex: String(pageIndex), pageSize: String(pageSize), isHistory } },
      read: (answer?: VouchersAnswer | null) => listIn(answer)?.map(setItemCheuqeOfList),
      events: {
        start: () => start(pageIndex > 1),
        succeed: (list) => stop(true, list, list?.length === 0 && pageIndex > 1 ? NO_MORE : ''),
        fail: ({ errorReason }) => stop(false, [], errorReason),
      },
    })

export const getListCheque = vouchersOf(2, validVouchers)

const isOffline = ({ code }: CustomError) =>
  code === STATUS_CODE_MOBLIE_NETWORK || code === STATUS_CODE_NETWORK

export const deleteCheque =
  (chequeID: number | string = -1, chequeCode = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (chequeID === -1) return
    function cancelledList(): PointVoucher[] {
      const cancelled = {
        chequeState: CHEQUE_STATE.CANCEL,
        cancelDate: convert_format_DDMMYY_currentDay(),
      }
      return getState().spentPointReducer.listCheque.map((voucher) =>
        voucher.chequeID === String(chequeID) ? { ...voucher, ...cancelled } : voucher,
      )
    }
    const { error } = await dispatch(
      call({
        document: mutations.deleteSEC,
        variables: { inputRequest: { chequeCode, listChequeID: [{ chequeID }] } },
        read: (answer?: { isError?: boolean | null } | null) => {
          if (answer?.isError !== false) {
            throw refusal('Hủy Phiếu điểm không thành công, Vui lòng thử lại')
          }
          return cancelledList()
        },
        key: chequeID,
        landed: async () =>
          (await askValidVouchers()).some((voucher) => String(voucher.chequeID) === String(chequeID))
            ? undefined
            : cancelledList(),
        text: ({ errorReason }) => errorReason || 'Lỗi không xác định',
        events: {
          start: cancellation.start,
          succeed: (list) => cancellation.stop(true, list),
          fail: ({ errorReason }) => cancellation.stop(false, [], errorReason),
        },
      }),
    )
    if (!error || !isOffline(error)) return
    const { gender, fullName } = getInfoUser()
    const message = `${gender} ${fullName} vui lòng kiểm tra lại kết nối mạng và thử lại`
    service('hideLoader')(() => tell({ message }))
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { POINT_INFO_CODE, spentPointAction } from '../state/spentPointReducer'

export const getListHistoryCheque = vouchersOf(1, pastVouchers)

type CreationAnswer = {
  isError?: boolean | null
  messageDetail?: string | null
  responseCheque?: ServerCheque | null
}

const createCheque = (points: string, known: readonly ServerVoucher[]) =>
  call({
    document: mutations.createSEC,
    variables: { points },
    key: points,
    landed: async () => {
      const isNew = ({ chequeID }: ServerVoucher) => !known.some((voucher) => voucher.chequeID === chequeID)
      const made = (await askValidVouchers()).find(
        (voucher) => isNew(voucher) && Number(voucher.point) === Number(points),
      )
      return (
        made && {
          ...setItemCheque({ ...made, points: made.point }),
          gender: capitalize(getInfoUser().gender),
        }
      )
    },
    read: (answer?: CreationAnswer | null) => {
      if (!answer) throw refusal('Lỗi khi tạo Phiếu điểm, vui lòng thử lại')
      if (answer.isError) throw refusal(answer.messageDetail ?? '')
      return { ...setItemCheque(answer.responseCheque), gender: capitalize(getInfoUser().gender) }
    },
    text: ({ errorReason }) => {
      if (!errorReason.includes('Your auth stage unauthorized')) return errorReason
      const { gender, fullName } = getInfoUser()
      return `${gender} ${fullName} vui lòng tạo mật khẩu để sử dụng tính năng này !`
    },
    events: {
      start: creation.start,
      succeed: (cheque) => creation.stop(true, cheque),
      fail: ({ errorReason }) => creation.stop(false, {}, errorReason),
    },
  })

/**
 * Makes a voucher out of points. The vouchers that there are before are loaded first: when no answer comes, a new one
 * tells that it was made.
 */
export const create_cheque =
  (points: string): Call<ReturnType<typeof setItemCheque> & { gender: string }> =>
  async (dispatch) => {
    // Before the first question, so that a second tap finds it under way.
    dispatch(creation.start())
    const { data: known, error } = await dispatch(request({ send: askValidVouchers }))
    if (known) return dispatch(createCheque(points, known))
    if (error) dispatch(creation.stop(false, {}, error.errorReason))
    return { error }
  }
