/** What the chosen services cost together, and the vouchers that lower it. */
import { ask, type Call, call, networkTextOr, type Outcome, request } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { withLoader } from '@/foundation/overlays/withLoader'
import { getAddressDefault } from '@/foundation/utils/customer'
import { setCustomError } from '@/network/errors'
import { queries } from '@/network/graphql'
import { toProductRequest } from '../promotions'
import * as events from '../state/bookingEvents'
import type { GiftVoucher, PromotionAnswer, VoucherRequest, VoucherResult } from '../state/records'
import { SPECIAL_PROMO_ERROR_CODE } from '../tmsConstants'
import { customMessageWhenApplyPromotion, customResultWhenApplyPromotion, isPostCheck } from '../tmsHelpers'
import { getListCleanSelected } from './catalogue'

type Priced = {
  answer: PromotionAnswer
  /** Whether the vouchers of the request were accepted. */
  result?: VoucherResult | null
  /** The vouchers that lower this price. */
  applied: VoucherRequest[]
}

const resultIn = (answer: PromotionAnswer) => answer.tmsResponseDataPromotions?.giftVoucherResult

/** The request for a price that is running, or else the last one. */
let pricing: Promise<unknown> = Promise.resolve()

/**
 * Prices the chosen services with these vouchers, one at most. When they are refused, the price goes on counting with
 * the voucher that was applied before.
 */
export const getPromotionProductTMS =
  (vouchers: VoucherRequest[] = []): Call<Priced> =>
  (dispatch, getState) => {
    const booking = getState().homeReducer.cleanScheduleState
    const { promotionSelected, lstVoucherRequestNews: applied, imeiInputCaseErrorCode30: pending } = booking
    const services = dispatch(getListCleanSelected())
    if (services.length === 0) {
      dispatch(events.orderPromotions.reset())
      return Promise.resolve({})
    }
    const [voucher] = vouchers
    const typedCode = voucher?.giftVoucherIssueID === 0 ? voucher.imei : ''

    const outcome = dispatch(
      request<Priced>({
        newestWins: true,
        send: async (checkAwaited) => {
          const priceWith = (lstVoucherRequestNews: VoucherRequest[]) =>
            ask(
              {
                document: queries.getPromotionProductTMS,
                variables: {
                  inputRequest: {
                    outputStoreID: getAddressDefault().addressFullShip.shipProvinceId,
                    productRequest: toProductRequest(services, promotionSelected),
                    promotionNewInputs: [],
                    lstVoucherRequestNews,
                  },
                },
                at: 'careResponseData',
                read: (answer: PromotionAnswer) => answer,
              },
              checkAwaited,
            )
          const answer = await priceWith(vouchers)
          const result = resultIn(answer)
          if (!result) return { answer, applied: [] }
          if (!customResultWhenApplyPromotion(result, pending)) return { answer, result, applied: vouchers }
          const before = applied === vouchers ? [] : applied
          // A voucher of somebody else is refused without `isError`. The price includes it, and has to be asked for
          // again.
          if (result.isError && before.length === 0) return { answer, result, applied: [] }
          const restored = await priceWith(before)
          return { answer: restored, result, applied: resultIn(restored)?.isError ? [] : before }
        },
        text: networkTextOr(),
        events: {
          reset: events.orderPromotions.reset,
          start: events.orderPromotions.start,
          succeed: ({ answer, result, applied }) => [
            events.saves.vouchers(applied),
            ...(result?.errorCode === SPECIAL_PROMO_ERROR_CODE.REQUIRE_PINCODE
              ? [events.saves.voucherForPin(typedCode)]
              : []),
            events.orderPromotions.succeed(answer),
          ],
          fail: ({ errorReason, code }) =>
            events.orderPromotions.fail({ errorMessage: errorReason, errorCode: code }),
        },
      }),
    )
    pricing = outcome
    return withLoader(outcome, voucher && 'Đang kiểm tra phiếu khuyến mãi')
  }

/** Prices anew what has changed, with the voucher that is applied. The customer learns when it doesn't fit any more. */
export const repriceOrder = (): AppThunk<Promise<Outcome<Priced>>> => async (dispatch, getState) => {
  // Waits for a voucher that is being applied just now, so that the new price counts with it.
  await pricing
  const { lstVoucherRequestNews: vouchers } = getState().homeReducer.cleanScheduleState
  const outcome = await dispatch(getPromotionProductTMS(vouchers))
  const { result } = outcome.data ?? {}
  if (vouchers.length > 0 && result?.isError) {
    const message = `Phiếu mua hàng không còn áp dụng cho lịch đặt này. ${result.message ?? ''}`.trim()
    tell({ message, onlyConfirm: true })
  }
  return outcome
}

type VoucherOutcome = {
  /** The customer still has to type the voucher's PIN. */
  needsPin: boolean
  isError: boolean
  message: string
}

const applyVoucher =
  (request: VoucherRequest, pincode = ''): AppThunk<Promise<VoucherOutcome | undefined>> =>
  async (dispatch, getState) => {
    // An earlier code that still waits for its PIN has nothing to do with this voucher.
    if (!pincode) dispatch(events.saves.voucherForPin(''))
    const { data, error } = await dispatch(getPromotionProductTMS([request]))
    if (error) tell({ message: error.errorReason, onlyConfirm: true })
    const result = data?.result
    if (!result) return undefined
    const { imeiInputCaseErrorCode30: pending } = getState().homeReducer.cleanScheduleState
    if (isPostCheck(result, pending)) dispatch(events.saves.voucherForPin(''))
    return {
      needsPin: !!pending && !pincode && result.errorCode === SPECIAL_PROMO_ERROR_CODE.REQUIRE_PINCODE,
      isError: customResultWhenApplyPromotion(result, pending),
      message: customMessageWhenApplyPromotion(result, pending, pincode),
    }
  }

/** Applies what the customer has typed: a code, or the PIN for one. In that case `pincode` is the code, not the PIN. */
export const onSubmitPromotionIMEI = (code: string, pincode: string) =>
  applyVoucher({ imei: code.toUpperCase(), giftVoucherIssueID: 0, percentageApplied: 0 }, pincode)

/** Uses one of the customer's own vouchers. */
export const onChangeGiftVoucherIssueID =
  (giftVoucherIssueID: string): ReturnType<typeof applyVoucher> =>
  (dispatch, getState) => {
    const { listGiftVoucher } = getState().homeReducer.cleanScheduleState.listVoucherByCustomerByVudiverData
    const voucher = listGiftVoucher.find((one) => String(one.giftVoucherIssueID) === giftVoucherIssueID)
    return dispatch(applyVoucher({ imei: voucher?.imei ?? '', giftVoucherIssueID, percentageApplied: 0 }))
  }

/** Removes the voucher from the order. */
export const onDeletePromotionIMEI = () => getPromotionProductTMS()

type Envelope<Fields> = { careResponseData?: ({ isError?: boolean | null } & Fields) | null } | null

type VoucherAnswer = Envelope<{
  tmsResponseDataPromotions?: {
    giftVoucherResult?: { dataObjetcResponseListGiftVoucher?: GiftVoucher[] | null } | null
  } | null
}>

/** An answer without a list means that the customer has no vouchers. */
export const getListVoucherByCustomerByVudiver = () =>
  call({
    document: queries.getListVoucherByCustomerByVudiver,
    read: (answer: VoucherAnswer): GiftVoucher[] => {
      const { isError, tmsResponseDataPromotions } = answer?.careResponseData ?? {}
      const list = tmsResponseDataPromotions?.giftVoucherResult?.dataObjetcResponseListGiftVoucher
      return (!isError && list) || []
    },
    text: networkTextOr(),
    events: {
      start: events.vouchers.start,
      succeed: events.vouchers.succeed,
      fail: ({ errorReason, code }) =>
        events.vouchers.fail({ descriptionError: errorReason, errorCode: code }),
    },
  })

/** Gives a voucher to customers who are new to the home service. */
export const checkNewCustomerTMS = () =>
  call({
    document: queries.checkNewCustomerTMS,
    at: 'careResponseData',
    read: (check: { isExistNewCustomerTMS: boolean | null }) => {
      if (!check.isExistNewCustomerTMS) throw setCustomError()
      return check
    },
    events: {
      reset: events.newCustomer.reset,
      start: events.newCustomer.start,
      succeed: (check) => [events.newCustomer.succeed(check), createVoucherNewCustomer()],
      fail: events.newCustomer.fail,
    },
  })

export const createVoucherNewCustomer = (isSendSMS = true) =>
  call({
    document: queries.createVoucherNewCustomer,
    variables: { isSendSMS },
    at: 'careResponseData.dataGiftVoucherAppForTMS',
    events: {
      reset: events.newCustomerVoucher.reset,
      start: events.newCustomerVoucher.start,
      succeed: events.newCustomerVoucher.succeed,
      fail: events.newCustomerVoucher.fail,
    },
  })
