/** Loads the gifts that the home tab announces, and tells the back-end which of them the customer takes. */

import { type Call, call, networkTextOr } from '@/features/request/call'
import type { AppThunk, RootState } from '@/features/slices'
import { type CustomError, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { ENUM_CODE, ENUM_GIFT_CONFIRM } from '../constants'
import {
  type AcceptAnswer,
  accept,
  acceptAll,
  all,
  type ConfigGift,
  popupGifts,
  saves,
  type WowGiftEntry,
} from '../state/wowGiftReducer'

export { actionWowGift } from '../state/wowGiftReducer'

export const resetAllWowGiftData = all.reset
export const resetDataGetGiftWalletShowPopup = popupGifts.reset
export const resetDataDoAcceptPopupGift = accept.reset
export const resetDataDoBatchAcceptPopupGift = acceptAll.reset

const slice = (state: RootState) => state.wowGiftReducer

export function getGiftPropertiesFromExtraDataWithKey(
  gift: ConfigGift | null | undefined,
  code: string,
): string | null {
  const extra = gift?.giftDetail?.find(({ groupCode }) => groupCode === ENUM_CODE.EXTRA_DATAS)
  return extra?.attributeList?.find(({ giftAttributeCode }) => giftAttributeCode === code)?.data ?? null
}

export const isNeedToConfirmWowGift = (gift: ConfigGift | null | undefined): boolean =>
  getGiftPropertiesFromExtraDataWithKey(gift, ENUM_CODE.CONFIRM_STATE) === String(ENUM_GIFT_CONFIRM.GET)

/** Marks the gifts with these codes as taken, in the list itself. */
export function updateListWowGiftWithId(
  list: WowGiftEntry[],
  partnerGiftCodes: readonly string[],
): WowGiftEntry[] {
  for (const code of partnerGiftCodes) {
    const gift = list.find(({ partnerGiftCode }) => partnerGiftCode === code)
    if (gift) gift.isClaimed = true
  }
  return list
}

const toEntry = (gift: ConfigGift): WowGiftEntry => ({
  title: gift.title,
  giftKey: gift.giftKey,
  giftWalletID: gift.giftWalletID,
  giftTypeID: gift.giftTypeID,
  customerID: null,
  partnerGiftCode: gift.partnerGiftCode,
  isClaimed: false,
  isSpecialOffer: isNeedToConfirmWowGift(gift),
  giftLogoUrl: getGiftPropertiesFromExtraDataWithKey(gift, ENUM_CODE.GIFT_LOGO_URL),
  brandListLogoUrl: getGiftPropertiesFromExtraDataWithKey(gift, ENUM_CODE.BRAND_LIST_LOGO_URL),
})

type ListAnswer = {
  careResponseData?: { isError?: boolean | null; listConfigGiftResponse?: ConfigGift[] | null } | null
}

export const getGiftWalletShowPopup = () =>
  call({
    document: queries.getGiftWalletShowPopup,
    // The other popups of the home tab wait for this answer.
    timeout: 2000,
    read: (answer?: ListAnswer | null) => {
      const { isError, listConfigGiftResponse } = answer?.careResponseData ?? {}
      return isError === false ? (listConfigGiftResponse ?? []) : []
    },
    text: networkTextOr(),
    events: {
      ...popupGifts,
      reset: all.reset,
      succeed: (gifts) => {
        const entries = gifts.map(toEntry)
        return [
          popupGifts.succeed(gifts),
          saves.waiting(entries.filter(({ isSpecialOffer }) => isSpecialOffer)),
          saves.normal(entries.filter(({ isSpecialOffer }) => !isSpecialOffer)),
        ]
      },
    },
  })

type AcceptRequest = Pick<WowGiftEntry, 'giftKey' | 'giftWalletID' | 'giftTypeID' | 'partnerGiftCode'>

const toRequest = ({ giftKey, giftWalletID, giftTypeID, partnerGiftCode }: AcceptRequest) => ({
  giftKey,
  giftWalletID,
  giftTypeID,
  customerID: null,
  partnerGiftCode,
})

const NOT_ACCEPTED = 'gift_not_accepted'
const notAccepted = () =>
  setCustomError(undefined, NOT_ACCEPTED, 'Hệ thống tạm gián đoạn. Vui lòng vào Quà của tôi để nhận quà')

const accepting = {
  at: 'careResponseData',
  refused: notAccepted,
  read: (answer: AcceptAnswer) => {
    if (answer.isError !== false) throw notAccepted()
    return answer
  },
  text: (failure: CustomError) =>
    failure.error === NOT_ACCEPTED ? failure.errorReason : networkTextOr()(failure),
} as const

/**
 * Called when the answer has come, so that the list it copies has all marks, also of gifts that were taken meanwhile.
 */
const markClaimed =
  (partnerGiftCodes: readonly string[]): AppThunk =>
  (dispatch, getState) => {
    const copy = slice(getState()).listWowGiftSelected.map((gift) => ({ ...gift }))
    dispatch(saves.waiting(updateListWowGiftWithId(copy, partnerGiftCodes)))
  }

export const doAcceptPopupGift = (gift: AcceptRequest) =>
  call({
    document: mutations.doAcceptPopupGift,
    variables: { inputRequest: toRequest(gift) },
    ...accepting,
    isBusy: (state) => slice(state).dataDoAcceptPopupGift.fetching,
    key: gift.partnerGiftCode,
    events: {
      ...accept,
      succeed: (answer) => [markClaimed([gift.partnerGiftCode]), accept.succeed(answer)],
    },
  })

/** Takes all gifts that the customer hasn't taken yet. */
export const doBatchAcceptPopupGift = (): Call<AcceptAnswer> => (dispatch, getState) => {
  const gifts = slice(getState()).listWowGiftSelected.filter(({ isClaimed }) => !isClaimed)
  const inputRequest = gifts.map((gift) => toRequest({ ...gift, giftWalletID: Number(gift.giftWalletID) }))
  return dispatch(
    call({
      document: mutations.doBatchAcceptPopupGift,
      variables: { inputRequest },
      ...accepting,
      isBusy: (state) => slice(state).dataDoBatchAcceptPopupGift.fetching,
      events: {
        ...acceptAll,
        succeed: (answer) => [
          markClaimed(gifts.map(({ partnerGiftCode }) => partnerGiftCode)),
          acceptAll.succeed(answer),
        ],
      },
    }),
  )
}
