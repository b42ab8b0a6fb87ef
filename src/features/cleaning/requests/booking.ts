/** The booking of a cleaning: its form, when a technician can come, and the order itself. */

import { GetDetailCareProductTMS, setItemDetailOrder } from '@/features/orders/requests/orderDetail'
import type { CareHistoryItem } from '@/features/orders/state/historyReducer'
import { isCancelledVisit } from '@/features/orders/status'
import { uploadOnce } from '@/features/request/attachments'
import { ask, type Call, call, networkTextOr, type Outcome, request, settle } from '@/features/request/call'
import { PAGE_SIZE } from '@/features/request/pages'
import type { AppDispatch, AppThunk, RootState } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { toast } from '@/foundation/overlays/toast'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getAddressDefault, getInfoUser } from '@/foundation/utils/customer'
import { readInstant } from '@/foundation/utils/dates/instant'
import { serverTime } from '@/foundation/utils/serverTime'
import { checkErrorNetwork } from '@/foundation/utils/validate'
import {
  type CustomError,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  setCustomError,
} from '@/network/errors'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import { mutations, queries } from '@/network/graphql'
import {
  type BookingSubmission,
  type EarlierOrder,
  isSameVisit,
  type OrderRequest,
  toEarlierOrder,
  toOrderRequest,
} from '../bookingOrder'
import { booking, careOrder, deliveryTimes, paymentMethods, saves } from '../state/bookingEvents'
import type { BookingFormValue } from '../state/cleanSchedule'
import type { BookingPreview, CreatedBooking, TMSPaymentMethod, VisitTimes } from '../state/records'
import { getDateDefault, getSelectTimeText, getTimeDefault } from '../tmsHelpers'
import { isTheSameTMSProductId } from '../tmsPaymentRules'
import { getListCleanSelected } from './catalogue'

export const bookingIn = (state: RootState) => state.homeReducer.cleanScheduleState
export const formIn = (state: RootState) => bookingIn(state).stateSetClean.dataCustomerInput

/** Keeps what the customer enters, so that it outlives the screen. */
export const editBooking =
  (fields: Partial<BookingFormValue>): AppThunk =>
  (dispatch, getState) => {
    dispatch(saves.input({ ...formIn(getState()), ...fields }))
  }

/** When a technician can come for the chosen services. */
export const getDeliveryTimeTMS = (): Call<VisitTimes> => (dispatch) => {
  const { shipAddress, shipWardId, shipDistrictId } = getAddressDefault().addressFullShip
  const deliveryInfo = {
    deliveryAddress: shipAddress,
    wardID: shipWardId,
    districtID: shipDistrictId,
    outPutStoreID: 0,
    companyID: null,
    sourceID: null,
    groupDeliveryTypeID: null,
  }
  const lstProduct = dispatch(getListCleanSelected()).map(({ productPromoID, isTotal }) => ({
    productID: productPromoID.trim(),
    quantity: isTotal,
  }))
  return dispatch(
    call({
      document: queries.getDeliveryTimeTMS,
      variables: { inputRequest: { deliveryInfo, lstProduct } },
      at: 'careResponseData',
      read: (answer: VisitTimes & { messageDetail?: string | null }): VisitTimes => {
        if (answer.tmsGetDeliveryTimeResponse) return answer
        // How the service says that it doesn't come to this area.
        if (answer.messageDetail === 'Success') return {}
        throw setCustomError()
      },
      text: networkTextOr(),
      events: deliveryTimes,
    }),
  )
}

/** Loads the visit times of an order that has changed, and chooses the first one. */
export const offerVisitTimes = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { data: times } = await dispatch(getDeliveryTimeTMS())
  if (!times) return
  const { timeSelected: before } = formIn(getState())
  const day = getDateDefault(times)
  const timeSelected = getTimeDefault(day)
  if (before && timeSelected && before !== timeSelected) {
    toast.show({ type: 'copy', text1: 'Thời gian thợ đến đã được chọn lại' })
  }
  dispatch(editBooking({ dateSelected: day?.deliveryTime ?? '', timeSelected }))
}

/**
 * Called after a refusal, because somebody else may have taken the hour. If so, no hour is chosen any more: the next
 * try must not book one that the customer hasn't seen.
 */
const checkVisitTime = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { data: times } = await dispatch(getDeliveryTimeTMS())
  const { dateSelected, timeSelected } = formIn(getState())
  if (!getSelectTimeText(timeSelected, dateSelected, times)) dispatch(editBooking({ timeSelected: '' }))
}

export const getPaymentMethods = () =>
  call({
    document: queries.getPaymentMethods,
    at: 'listTMSPaymentMethod',
    read: (methods: TMSPaymentMethod[]) => {
      if (methods.length === 0) throw setCustomError()
      return methods
    },
    events: paymentMethods,
  })

// The order

const REFUSED = 'createCareProductV2'
const NOT_UPLOADED = 'createCareProductV2_upload'

const customerName = () => {
  const { gender, fullName } = getInfoUser()
  return fullName ? `${gender} ${fullName}` : gender
}
const refused = (reason?: string | null) =>
  setCustomError(undefined, REFUSED, reason || `Đã có lỗi xảy ra, ${customerName()} vui lòng thử lại`)

/** `rest` is added to the text for customers without a connection. */
function textOf(failure: CustomError, rest = ''): string {
  if (failure.error === REFUSED) return failure.errorReason
  const isTheirConnection = checkErrorNetwork(failure) && failure.code !== STATUS_CODE_NETWORK_404
  return isTheirConnection
    ? `${customerName()} vui lòng kiểm tra lại kết nối mạng${rest}`
    : TXT_ERROR_SYSTEM(getInfoUser().gender)
}

/**
 * Has the code of a refusal. After any other failure the app would look for the booking at the server, but without the
 * photos nothing was sent there.
 */
const notUploaded = () => Promise.reject(setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, NOT_UPLOADED))

/** So much may the clocks of phone and server differ, in ms. */
const CLOCKS_DIFFER = 600_000

/** The service's times are those of Vietnam, even where they name no time zone. */
const timeOf = (time?: string | number | null) =>
  readInstant(typeof time === 'string' && /T[\d:.]+$/.test(time) ? `${time}+07:00` : time).getTime()

type Visit = CareHistoryItem & { expectedDeliveryDate?: string | number | null }

const askNewestVisits = () =>
  ask({
    document: queries.getListHistoryByCustomer,
    variables: { inputRequest: { isCompleteDeliverID: -1, pageIndex: 1, pageSize: PAGE_SIZE } },
    at: 'careResponseData.getListHistoryByCustomerResponse.getHistoryCareServiceByPhone',
    read: (found: Visit[]) => found,
  })

type SoughtVisit = { timeExpectDelivery: string; listProductService: readonly { productID: string }[] }

/** Finds the visit at this time and for these services that was booked after `since`, and is none of the `known`. */
async function findVisit(
  dispatch: AppDispatch,
  { timeExpectDelivery, listProductService }: SoughtVisit,
  since: number,
  known: readonly Visit[] = [],
): Promise<CreatedBooking | undefined> {
  for (const visit of await askNewestVisits()) {
    const { createdOrderTime, expectedDeliveryDate, otherAppVoucherID, erpSaleOrderID, shipmentOrderID } =
      visit
    const isNew = timeOf(createdOrderTime) > since - CLOCKS_DIFFER && !isCancelledVisit(visit)
    if (!isNew || timeOf(expectedDeliveryDate) !== timeOf(timeExpectDelivery)) continue
    const isSame = (one: Visit) =>
      one.createdOrderTime === createdOrderTime && one.erpSaleOrderID === erpSaleOrderID
    if (known.some(isSame)) continue
    dispatch(
      setItemDetailOrder({
        saleorderId: otherAppVoucherID || erpSaleOrderID,
        erpSaleOrderID,
        shipmentOrderID,
      }),
    )
    const detail = await settle(dispatch(GetDetailCareProductTMS(true)))
    const lines = detail?.listHistoryOrderDetail?.flatMap((order) => order.listCareProductDetail ?? [])
    const isWanted = listProductService.every(({ productID }) =>
      lines?.some((line) => isTheSameTMSProductId(line.productID, productID)),
    )
    if (isWanted && detail?.crmSaleOrderID) {
      return { saleOrderOnlineID: detail.crmSaleOrderID, saleOrderKey: detail.saleOrderKey }
    }
  }
}

/**
 * Books the cleaning. When the answer to an earlier try got lost, this first looks whether that one was booked. If so,
 * and if it was another visit than this one, `isEarlier` is true, and the new visit isn't booked yet.
 */
export const createCareProductV2 =
  (submission: BookingSubmission): AppThunk<Promise<Outcome<BookingPreview> & { isEarlier?: boolean }>> =>
  async (dispatch, getState) => {
    const { promotionSelected, lstVoucherRequestNews, stateSetClean, cleanSchedulePromotionData } = bookingIn(
      getState(),
    )
    const { data: times } = stateSetClean.getDeliveryTimeTMSData
    const priced = { promotions: promotionSelected, vouchers: lstVoucherRequestNews, times }
    const since = serverTime()
    const wanted = toOrderRequest(submission, priced, [])
    const toPreview = (inputRequest: OrderRequest, created: CreatedBooking): BookingPreview => ({
      inputRequest,
      addressFullShip: submission.addressFullShip,
      deliveryText: getSelectTimeText(submission.timeSelected, submission.dateSelected, times) ?? '',
      promotionProductTMSData:
        cleanSchedulePromotionData.getPromotionProductTMSData.data.tmsResponseDataPromotions,
      selectedProduct: submission.services,
      listAttachnmentLocal: submission.listImageChoose,
      selectedPayment: submission.selectedPayment,
      isCheckedMysefl: submission.infoCustomer.isCheckedMysefl,
      tmsResponseCreateCareProduct: created,
    })

    const sending = dispatch(
      request({
        send: async (checkAwaited) => {
          const links = await uploadOnce(submission.listImageChoose).catch(notUploaded)
          checkAwaited()
          const inputRequest = toOrderRequest(submission, priced, links)
          const created = await ask({
            document: mutations.createCareProductV2,
            variables: { inputRequest },
            at: 'tmsResponseCreateCareProduct',
            refused: ({ isError, messageDetail }) => refused(isError ? messageDetail : undefined),
            read: (answer: CreatedBooking) => {
              if (!answer.saleOrderKey) throw refused()
              return answer
            },
          })
          return toPreview(inputRequest, created)
        },
        landed: async () => {
          const found = await findVisit(dispatch, wanted, since)
          return found && toPreview(wanted, found)
        },
        // A second tap gets the outcome of the first, instead of a second booking.
        isBusy: (state) => bookingIn(state).stateSetClean.fetchingSetScheduleV2,
        text: textOf,
        events: {
          reset: careOrder.reset,
          start: () => careOrder.start({}),
          // Without its photos the order was never sent.
          fail: (failure) => (failure.error === NOT_UPLOADED ? careOrder.reset() : careOrder.fail(failure)),
        },
      }),
    )
    const checked = sending.then(({ error }) => {
      if (error?.error === REFUSED) return dispatch(checkVisitTime())
    })
    await withLoader(checked, 'Đang đăng kí thông tin đặt lịch')
    const { data, error } = await sending
    if (data) return { data, isEarlier: !isSameVisit(data.inputRequest, wanted) }
    if (error?.error !== NOT_UPLOADED) return { error }
    tell({ message: 'Đã có sự cố trong quá trình tải ảnh lên', confirmText: 'ĐÓNG' })
    return {}
  }

/** The booking is over: its result can be shown, and the next one begins with an empty form. */
export const finishBooking =
  (preview: BookingPreview): AppThunk =>
  (dispatch) => {
    const { tmsResponseCreateCareProduct: created } = preview
    dispatch(saves.preview(preview))
    dispatch(careOrder.succeed({ tmsResponseCreateCareProduct: created }))
    dispatch(setItemDetailOrder({ ...created, saleorderId: String(created.saleOrderOnlineID) }))
  }

type EarlierRequest = { createCare: { saleOrderList: EarlierOrder[] } }
type EarlierAnswer = {
  isError?: boolean | null
  message?: string | null
  saleOrderResponse?: object[] | null
}
const NO_PASSWORD = 'Your auth stage unauthorized'

/** The older way to book. A retry sends the order of the last try. */
export const setSchedule =
  (
    submission: BookingSubmission & { storeID: number },
    isRetry = false,
  ): AppThunk<Promise<Outcome<Record<string, unknown>>>> =>
  (dispatch, getState) => {
    const since = serverTime()
    const { infoSetCleanSuccess: last } = bookingIn(getState()).stateSetClean
    const before = isRetry ? (last.variables as EarlierRequest | undefined) : undefined
    const variables = before ?? { createCare: { saleOrderList: [toEarlierOrder(submission)] } }
    const [order] = variables.createCare.saleOrderList
    const { deliveryTime: timeSelected, deliveryAddress, saleOrderDetailList: listProductService } = order
    let known: Visit[] = []
    const sending = dispatch(
      request({
        send: async (checkAwaited) => {
          // This way takes the same visit twice. When the answer gets lost, only a new one shows that the order arrived.
          known = await askNewestVisits().catch(() => [])
          checkAwaited()
          return ask({
            document: mutations.setCleanSchedule,
            variables,
            read: (answer?: EarlierAnswer): Record<string, unknown> => {
              const [created] = answer?.saleOrderResponse ?? []
              if (answer?.message?.includes(NO_PASSWORD))
                throw refused(`${customerName()} vui lòng tạo mật khẩu để sử dụng tính năng này !`)
              if (answer?.isError || !created)
                throw refused(
                  (answer?.isError && answer.message) ||
                    'Lỗi không xác định vui lòng liên hệ với chúng tôi để được hỗ trợ',
                )
              return { ...created, timeSelected }
            },
          })
        },
        // Another visit must not be answered with the last one, whose outcome may be open.
        key: JSON.stringify([timeSelected, deliveryAddress, listProductService]),
        landed: async () => {
          const wanted = { timeExpectDelivery: timeSelected, listProductService }
          const found = await findVisit(dispatch, wanted, since, known)
          return found && { saleOrderID: found.saleOrderOnlineID, timeSelected }
        },
        text: (failure) => {
          const { gender } = getInfoUser()
          return textOf(failure, `, sau đó gửi lại nội dung giúp chúng tôi, cảm ơn ${gender}.`)
        },
        events: { ...booking, reset: undefined, start: () => booking.start({ variables }) },
      }),
    )
    return withLoader(sending, 'Đang đăng kí thông tin đặt lịch')
  }
