/** The gift wallet: how many gifts wait in it, its lists, and the gift that is open. */
import { carrying, change, event, sliceReducer, typesOf } from '@/features/request/events'
import type { ENUM_GIFT_STATUS } from '@/foundation/constants/tables'
import type { CustomError } from '@/network/errors'

/** The fields of a gift in a list, each as it is when the service leaves it out. */
export const emptyGift = {
  giftWalletID: -1,
  title: '',
  descriptionImage: '',
  mainTitle: '',
  subTitle: '',
  status: '',
  confirmState: null as number | null,
  expiredDate: 0,
  createdDate: 0,
  partnerID: 0,
  thumnail: '',
  expireType: 'DATE',
  confirmExpiredDuration: 0,
  usedDate: 0,
  rejectedDate: 0,
}
export type WalletGift = typeof emptyGift

/** Gifts that can't be used any more, by the reason: `id` is a value of `ENUM_GIFT_STATUS`. */
export type GiftSection = {
  id: (typeof ENUM_GIFT_STATUS)[keyof typeof ENUM_GIFT_STATUS]
  title: string
  data: WalletGift[]
}

/** The fields of the gift that is open, each as it is when the service leaves it out. */
export const emptyGiftStatus = {
  status: '',
  expiredDate: 0,
  confirmState: null as number | null,
  partner: 0,
  partnerGiftCode: '',
  thumnail: '',
  title: '',
  confirmExpiredDuration: 0,
  createdDate: 0,
}
export type GiftStatus = typeof emptyGiftStatus & { giftWalletID: number | string }

export type GiftGroup = {
  groupCode: string
  groupName: string
  attributeList: { attributeCode: string; attributeName: string; data: string }[]
}
export type GiftCodes = { codeQR: string; codeText: string; codeBar: string }

type Failure = { code: number; msg: string }

const list = <Item>() => ({
  data: [] as Item[],
  fetching: false,
  success: false,
  error: false,
  descriptionError: '' as '' | Failure,
  isEmpty: false,
  totalRow: 0,
})

const detail = {
  fetchingInfo: false,
  successInfo: true,
  errorInfo: false,
  fetchingCode: false,
  successCode: true,
  errorCode: false,
  groupList: [] as GiftGroup[],
  codeGift: null as GiftCodes | null,
  privateLink: null as string | null,
}

export const giftState = {
  dataNewGift: list<WalletGift>(),
  dataSpecialGift: list<WalletGift>(),
  dataOldGift: list<GiftSection>(),
  dataOther: { ...list<WalletGift>(), success: true },
  /** The customer's campaigns, as the campaign list has them. */
  dataCampaign: {} as Record<string, unknown>,
  selectedGiftItem: '',
  isLoadMore: false,
  isRefresh: false,
  /** The customer's answer to a gift is on its way. */
  fetching: false,
  keyFilter: 1,
  countAvailableGift: 0,
  dataDetailGift: {
    data: detail as typeof detail & Partial<GiftStatus>,
    fetchingDetail: false,
    successGetDetail: false,
    errorGetDetail: false,
    descriptionErrorDetail: '' as '' | Failure,
  },
}

const failure = ({ code, errorReason }: CustomError) => ({ data: { code, msg: errorReason } })

export const newGifts = {
  start: event('START_FETCHING_GIFT_NEW_VOUCHER'),
  succeed: event('SUCCESS_GET_NEW_GIFT', carrying<WalletGift[]>),
  fail: event('ERROR_GET_GIFT_NEW_VOUCHER', failure),
}
export const oldGifts = {
  start: event('START_FETCHING_GIFT_OLD_VOUCHER'),
  succeed: event('SUCCESS_GET_OLD_GIFT', carrying<GiftSection[]>),
  fail: event('ERROR_GET_GIFT_OLD_VOUCHER', failure),
}
export const specialOffers = {
  start: event('START_FETCHING_SPECIAL_GIFT'),
  succeed: event('SUCCESS_GET_SPECIAL_GIFT', carrying<WalletGift[]>),
  fail: event('ERROR_GET_SPECIAL_GIFT', failure),
}
export const further = { start: event('START_LOADMORE_GIFT', carrying<unknown[]>) }

export const openGift = {
  start: event('START_FETCHING_DETAIL_GIFT'),
  succeed: event('SUCCESS_GET_DETAIL_GIFT', carrying<GiftStatus>),
  fail: event('ERROR_GET_DETAIL_GIFT', failure),
}
export const groups = {
  start: event('START_GET_INFO_DETAIL'),
  succeed: event('GET_INFO_DETAIL', carrying<GiftGroup[]>),
  fail: event('ERROR_GET_INFO_DETAIL'),
}
export const codes = {
  start: event('START_GET_CODE_DETAIL'),
  succeed: event('GET_CODE_DETAIL', carrying<GiftCodes>),
  fail: event('ERROR_GET_CODE_DETAIL'),
}
export const privateLink = {
  start: event('START_GET_PRIVATE_LINK_DETAIL'),
  succeed: event('GET_PRIVATE_LINK_DETAIL', (payload: string) => ({ payload })),
  fail: event('ERROR_GET_PRIVATE_LINK_DETAIL'),
}
export const confirmation = {
  start: event('START_CONFIRM_GIFT'),
  stop: event(
    'STOP_CONFIRM_GIFT',
    carrying<{ success: boolean; discripstionError: { type?: string | number; message?: string } }>,
  ),
}
export const saves = {
  count: event('COUNT_AVAILABLE_GIFT', carrying<number>),
  campaigns: event('UPDATE_CAMPAIGN_TO_GIFT', carrying<Record<string, unknown>>),
}

export const actionGift = {
  ...typesOf(
    newGifts,
    oldGifts,
    specialOffers,
    further,
    openGift,
    groups,
    codes,
    privateLink,
    confirmation,
    saves,
  ),
  SUCCESS_LOADMORE_GIFT: 'SUCCESS_LOADMORE_GIFT',
  ERROR_LOADMORE_GIFT: 'ERROR_LOADMORE_GIFT',
  SELECTED_ITEM: 'SELECTED_ITEM',
} as const

type GiftState = typeof giftState
type ListSlot<Item> = ReturnType<typeof list<Item>>
type ListEvents<Item> = {
  start: typeof newGifts.start | typeof oldGifts.start | typeof specialOffers.start
  succeed: { (data: Item[]): { type: string; data: Item[] }; type: string }
  fail: { (reason: CustomError): { type: string } & ReturnType<typeof failure>; type: string }
}

export const giftReducer = sliceReducer(giftState, (on, slot) => {
  function followList<Item>(events: ListEvents<Item>, slotOf: (state: GiftState) => ListSlot<Item>) {
    on(events.start, (state) =>
      change(slotOf(state), {
        fetching: true,
        success: false,
        error: false,
        descriptionError: '',
        isEmpty: false,
      }),
    )
    on(events.succeed, (state, { data }) => {
      state.isLoadMore = false
      change(slotOf(state), { data, fetching: false, success: true, error: false, descriptionError: '' })
    })
    on(events.fail, (state, { data: descriptionError }) => {
      // When a further page fails, the gifts in sight stay.
      const data = state.isLoadMore ? slotOf(state).data : []
      state.isLoadMore = false
      change(slotOf(state), { data, fetching: false, success: false, error: true, descriptionError })
    })
  }
  followList(newGifts, (state) => state.dataNewGift)
  followList(oldGifts, (state) => state.dataOldGift)
  followList(specialOffers, (state) => state.dataSpecialGift)
  on(further.start, (state) => change(state, { isLoadMore: true, isRefresh: false }))

  slot((state) => state.dataDetailGift).follows(openGift, {
    start: (it, _, rest) => change(it, { ...rest, fetchingDetail: true }),
    succeed: (it, { data }) => {
      change(it, { fetchingDetail: false, successGetDetail: true })
      change(it.data, data)
    },
    fail: (it, { data: descriptionErrorDetail }, rest) =>
      change(it, { ...rest, errorGetDetail: true, descriptionErrorDetail }),
  })
  const opened = slot((state) => state.dataDetailGift.data)
  opened.follows(groups, {
    start: (it) => change(it, { fetchingInfo: true, successInfo: false, errorInfo: false, groupList: [] }),
    succeed: (it, { data: groupList }) => change(it, { fetchingInfo: false, successInfo: true, groupList }),
    fail: (it) => change(it, { fetchingInfo: false, errorInfo: true }),
  })
  opened.follows(codes, {
    start: (it) => change(it, { fetchingCode: true, successCode: false, errorCode: false, codeGift: null }),
    succeed: (it, { data: codeGift }) => change(it, { fetchingCode: false, successCode: true, codeGift }),
    fail: (it) => change(it, { fetchingCode: false, errorCode: true }),
  })
  opened.follows(privateLink, {
    start: (it) => change(it, { privateLink: null }),
    succeed: (it, { payload }) => change(it, { privateLink: payload }),
    fail: (it) => change(it, { privateLink: null }),
  })

  on(confirmation.start, (state) => change(state, { fetching: true }))
  on(confirmation.stop, (state) => change(state, { fetching: false }))
  on(saves.count, (state, { data: countAvailableGift }) => change(state, { countAvailableGift }))
  on(saves.campaigns, (state, { data }) => {
    Object.assign(state.dataCampaign, data)
  })
})
