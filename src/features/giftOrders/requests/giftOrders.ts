/** Where and when a gift can be had, and its order. */

import {
  getListRewardProgramByCustomer,
  getRewardProgramLimit,
} from '@/features/gifts/requests/rewardPrograms'
import { takenBy } from '@/features/gifts/stock'
import { type Call, call, endingOf, networkTextOr, settle } from '@/features/request/call'
import { withLoader } from '@/foundation/overlays/withLoader'
import { type CustomError, STATUS_CODE_NETWORK_408, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { getNetWorkState } from '@/network/status'
import type { GiftOrderRequest } from '../order'
import type { StoreInventory, SuggestedDate } from '../state/orderPhysicGiftFormReducer'

export type Listed<Item> = { isError: boolean; list: Item[] }

export type StockRequest = {
  provinceID: number
  districtID: number
  wardID: number
  listProductRequestCRMs: { productID: string }[]
}
type Stock = {
  isError?: boolean | null
  crmGetStockByAddressAndProductResponse?: {
    listProductCRMs?: ({ listStoreInventories?: StoreInventory[] | null } | null)[] | null
  } | null
}

/** The stores of an area that have the gift. */
export const getStockByAddressAndProduct = (inputRequest: StockRequest) =>
  call({
    document: queries.getStockByAddressAndProduct,
    variables: { inputRequest },
    read: (answer?: { careResponseData?: Stock | null } | null): Listed<StoreInventory> => {
      const { isError, crmGetStockByAddressAndProductResponse: stock } = answer?.careResponseData ?? {}
      return { isError: !!isError, list: stock?.listProductCRMs?.[0]?.listStoreInventories ?? [] }
    },
  })

export type TimeRequest = {
  deliveryInfo: {
    deliveryAddress: string
    provinceID?: number
    districtID?: number
    wardID?: number
    companyID: number
  }
  listProducts: { productID?: string | null; quantity: number; salePrice: number }[]
}
type Times = {
  isError?: boolean | null
  crmStoreDeliveryTimeResponse?: { listSuggestTime?: SuggestedDate[] | null } | null
}

/** When the gift can be brought to an address. */
export const getStoreDeliveryTime = (inputRequest: TimeRequest) =>
  call({
    document: queries.getStoreDeliveryTime,
    variables: { inputRequest },
    read: (answer?: { careResponseData?: Times | null } | null): Listed<SuggestedDate> => {
      const { isError, crmStoreDeliveryTimeResponse: times } = answer?.careResponseData ?? {}
      return { isError: !!isError, list: times?.listSuggestTime ?? [] }
    },
  })

const OFFLINE = setCustomError(
  STATUS_CODE_NETWORK_408,
  'Network[408]',
  'Vui lòng kiểm tra lại đường truyền mạng.',
)
/** The values of `status` with which the server refuses an order. */
const REFUSALS = ['0', '1', '2', '3']
const REFUSED = 'gift_order_refused'
/** Whether the server has looked at the order, and won't take it as it is. */
export const isOrderRefused = (failure?: CustomError): boolean => failure?.error === REFUSED
const otherText = networkTextOr('Lỗi không xác định')
const CONFIRMING = 'Đang xác nhận'

type Answer = { isError?: boolean | null; status?: string | null; messageDetail?: string | null }

/**
 * Orders the gift, and gives the order that the server has. When an answer gets lost, the number of gifts that the
 * customer has taken shows whether the order has arrived. So this may give the order of an earlier try.
 */
export const addTranstionReward =
  (order: GiftOrderRequest): Call<GiftOrderRequest> =>
  async (dispatch, getState) => {
    if ((await getNetWorkState()).isInternetReachable === false) return { error: OFFLINE }

    const { rewardProgramId, rewardUnitId } = order.rewardIssueGift.rewardIssueGiftAttributes
    const loadLimit = () =>
      getRewardProgramLimit(
        {
          rewardProgramIds: Number(rewardProgramId),
          attributes: { rewardProgramId: String(rewardProgramId), rewardUnitId: rewardUnitId ?? undefined },
        },
        true,
      )
    let { data: limits } = getState().rewardProgramReducer.getRewardProgramLimit
    if (!limits) {
      // Without this count nobody could tell later whether an order without an answer has arrived. A service that won't
      // count stops no order.
      const loaded = await withLoader(dispatch(loadLimit()), CONFIRMING)
      if (!loaded.data && endingOf(loaded.error) !== 'refused') return { error: loaded.error }
      limits = loaded.data
    }
    const before = takenBy(limits)
    const sending = dispatch(
      call({
        document: mutations.createSaleOrderAndAddRewardTransaction,
        variables: order,
        key: rewardProgramId,
        read: (answer?: { careResponseData?: Answer | null } | null) => {
          if (!answer?.careResponseData) throw setCustomError()
          const { isError, status, messageDetail } = answer.careResponseData
          if (status ? REFUSALS.includes(status) : isError)
            throw setCustomError(undefined, REFUSED, messageDetail || 'Có lỗi xảy ra, vui lòng thử lại')
          return order
        },
        landed: async () => {
          const taken = takenBy(await settle(dispatch(loadLimit())))
          if (!(taken >= before)) throw setCustomError()
          return taken > before ? order : undefined
        },
        text: (failure) => (isOrderRefused(failure) ? failure.errorReason : otherText(failure)),
      }),
    )
    const outcome = await withLoader(sending, CONFIRMING)
    // Loads the lists without this gift. It may be gone even after a refusal, if it was ordered some time before.
    void dispatch(getListRewardProgramByCustomer())
    void dispatch(loadLimit())
    return outcome
  }
