/** The gifts that a popup on the home tab announces: some wait for the customer's yes, the others don't. */
import {
  asDescribed,
  carrying,
  change,
  describedErrorOf,
  event,
  phases,
  sliceReducer,
  typesOf,
} from '@/features/request/events'
import { type DescribedSlot, describedSlot } from '@/features/request/requestSlot'
import type { CustomError } from '@/network/errors'

/** A gift as the service sends it, with the attributes that decide how it is shown. */
export type ConfigGift = {
  title: string
  giftKey: string
  giftWalletID: number | string
  giftTypeID: number
  partnerGiftCode: string
  giftDetail:
    | {
        groupCode: string
        attributeList: { giftAttributeCode: string; data: string | null }[] | null
      }[]
    | null
}

export type WowGiftEntry = Omit<ConfigGift, 'giftDetail'> & {
  customerID: null
  isClaimed: boolean
  /** Whether the gift waits for the customer's yes. */
  isSpecialOffer: boolean
  giftLogoUrl: string | null
  brandListLogoUrl: string | null
}

/** The answer when one gift is accepted, and when several are. */
export type AcceptAnswer = { isError?: boolean | null; message?: string | null }

export const wowGiftState = {
  dataGiftWalletShowPopup: describedSlot<ConfigGift[]>([]),
  dataDoAcceptPopupGift: describedSlot<AcceptAnswer | null>(null),
  dataDoBatchAcceptPopupGift: describedSlot<AcceptAnswer | null>(null),
  /** Gifts that wait for the customer's yes; the others are in the list below. */
  listWowGiftSelected: [] as WowGiftEntry[],
  listWowGiftNormal: [] as WowGiftEntry[],
}

export const all = { reset: event('RESET_ALL_WOW_GIFT_DATA') }
export const popupGifts = phases(
  'GET_GIFT_WALLET_SHOW_POPUP',
  (listGiftWalletShowPopup: ConfigGift[]) => ({ listGiftWalletShowPopup }),
  describedErrorOf,
)
export const accept = phases('DO_ACCEPT_POPUP_GIFT', carrying<AcceptAnswer>)
export const acceptAll = phases('DO_BATCH_ACCEPT_POPUP_GIFT', carrying<AcceptAnswer>)
export const saves = {
  waiting: event('SAVE_CLAIMED_LIST_GIFT', (listWowGiftSelected: WowGiftEntry[]) => ({
    listWowGiftSelected,
  })),
  normal: event('SAVE_NORMAL_LIST_GIFT', (listWowGiftNormal: WowGiftEntry[]) => ({ listWowGiftNormal })),
}

export const actionWowGift = typesOf(all, popupGifts, accept, acceptAll, saves)

const asAccept = {
  ...asDescribed,
  fail: (
    it: DescribedSlot<AcceptAnswer | null>,
    { error }: { error: Pick<CustomError, 'code' | 'errorReason'> },
  ) => asDescribed.fail(it, { error: { descriptionError: error.errorReason, errorCode: error.code } }),
}

export const wowGiftReducer = sliceReducer(wowGiftState, (on, slot) => {
  on(all.reset, (state) => change(state, wowGiftState))
  slot((state) => state.dataGiftWalletShowPopup).follows(popupGifts, {
    ...asDescribed,
    succeed: (it, { listGiftWalletShowPopup: data }) => asDescribed.succeed(it, { data }),
  })
  slot((state) => state.dataDoAcceptPopupGift).follows(accept, asAccept)
  slot((state) => state.dataDoBatchAcceptPopupGift).follows(acceptAll, asAccept)
  on(saves.waiting, (state, { listWowGiftSelected }) => change(state, { listWowGiftSelected }))
  on(saves.normal, (state, { listWowGiftNormal }) => change(state, { listWowGiftNormal }))
})
