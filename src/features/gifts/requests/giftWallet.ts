/** What the app asks of the gift wallet: its lists, one gift with its codes, and how many gifts wait in it. */

import type { Action } from '@reduxjs/toolkit'
import { ask, type Call, call, networkTextOr } from '@/features/request/call'
import { reasonOf } from '@/features/request/events'
import { joinPages } from '@/features/request/pages'
import type { RootState } from '@/features/slices'
import { ENUM_GIFT_STATUS } from '@/foundation/constants/tables'
import { type CustomError, STATUS_CODE_SUCCESS_WITH_ERROR, setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { ENUM_CODE, ENUM_GIFT_CONFIRM, QUERY_TYPE } from '../constants'
import {
  codes,
  confirmation,
  emptyGift,
  emptyGiftStatus,
  further,
  type GiftCodes,
  type GiftGroup,
  type GiftSection,
  groups,
  newGifts,
  oldGifts,
  openGift,
  privateLink,
  saves,
  specialOffers,
  type WalletGift,
} from '../state/giftReducer'

export * from '../constants'

export const updateCampaignToGift = saves.campaigns

const slice = (state: RootState) => state.giftReducer

/** The number on the badge of the home tab. The badge goes when the number can't be loaded. */
export const countAvailableGift = (countingType = 'GET_AVAILABLE') =>
  call({
    document: queries.getCountGiftNumberByType,
    variables: { inputRequest: { countingType } },
    at: 'careResponseData.countingData',
    slot: saves.count.type,
    events: { succeed: (count: number) => saves.count(count), fail: () => saves.count(0) },
  })

/** The record with the defaults in place of what the service left out. */
function filled<Fields extends object>(defaults: Fields, record: Unset<Fields>): Fields {
  const set = Object.entries(record).filter(([name, value]) => name in defaults && value != null)
  return { ...defaults, ...Object.fromEntries(set) }
}
type Unset<Fields> = { [Field in keyof Fields]?: Fields[Field] | null }

type GiftGroups = Partial<
  Record<
    'giftExpiring' | 'giftAccept' | 'giftConfirming' | 'giftUsed' | 'giftExpired' | 'giftRejected',
    Unset<WalletGift>[] | null
  >
>
const toGifts = (gifts?: Unset<WalletGift>[] | null) => (gifts ?? []).map((gift) => filled(emptyGift, gift))
const join = (held: readonly WalletGift[], page: readonly WalletGift[]) =>
  joinPages(held, page, ({ giftWalletID }) => giftWalletID)

const SECTIONS = [
  { id: ENUM_GIFT_STATUS.USED, title: 'Quà đã sử dụng', group: 'giftUsed' },
  { id: ENUM_GIFT_STATUS.EXPIRED, title: 'Quà hết hạn', group: 'giftExpired' },
  { id: ENUM_GIFT_STATUS.REJECTED, title: 'Quà từ chối', group: 'giftRejected' },
] as const

/** Sections without gifts are left out. */
const toSections = (held: readonly GiftSection[], page: GiftGroups): GiftSection[] =>
  SECTIONS.flatMap(({ id, title, group }) => {
    const data = join(held.find((section) => section.id === id)?.data ?? [], toGifts(page[group]))
    return data.length > 0 ? { id, title, data } : []
  })

/** One of the lists: its events and slot, how a page joins what is held, and how many gifts that is. */
const listOf = <Item>(
  events: { start: () => Action; succeed: (data: Item[]) => Action; fail: (failure: CustomError) => Action },
  slotIn: (state: RootState) => { data: Item[]; fetching: boolean },
  add: (held: Item[], page: GiftGroups) => Item[],
  count = (held: Item[]) => held.length,
) => ({
  ...events,
  slotIn,
  countIn: (state: RootState) => count(slotIn(state).data),
  succeed: (state: RootState, page: GiftGroups, isFirstPage: boolean) =>
    events.succeed(add(isFirstPage ? [] : slotIn(state).data, page)),
})

const LISTS = {
  [QUERY_TYPE.NEW_VOUCHER]: listOf(
    newGifts,
    (state) => slice(state).dataNewGift,
    (held, page) => join(held, [...toGifts(page.giftExpiring), ...toGifts(page.giftAccept)]),
  ),
  [QUERY_TYPE.OLD_VOUCHER]: listOf(
    oldGifts,
    (state) => slice(state).dataOldGift,
    toSections,
    (sections) => sections.flatMap(({ data }) => data).length,
  ),
  [QUERY_TYPE.SPECIAL_OFFER]: listOf(
    specialOffers,
    (state) => slice(state).dataSpecialGift,
    (held, page) => join(held, toGifts(page.giftConfirming)),
  ),
}

/** `isQuiet` refreshes a list without showing that it loads. */
export const getGiftWalletListByCustomerId =
  (
    isFirstPage = false,
    queryType: keyof typeof LISTS = QUERY_TYPE.NEW_VOUCHER,
    pageSize = 10,
    isQuiet = false,
  ): Call<GiftGroups> =>
  (dispatch, getState) => {
    const list = LISTS[queryType]
    const pageIndex = isFirstPage ? 1 : Math.floor(list.countIn(getState()) / pageSize) + 1
    return dispatch(
      call({
        document: queries.getGiftWalletListByCustomerId,
        variables: { inputRequest: { queryType, pageIndex, pageSize } },
        at: 'careResponseData.getGiftWalletListByCustomerIdResponse.mapSessionGiftRes',
        timeout: 5000,
        text: networkTextOr(),
        slot: `gift list ${queryType}`,
        isBusy: (state) => list.slotIn(state).fetching || slice(state).isLoadMore,
        events: {
          start: () => {
            if (!isFirstPage) return further.start(list.slotIn(getState()).data)
            return isQuiet ? [] : list.start()
          },
          succeed: (page: GiftGroups) => list.succeed(getState(), page, isFirstPage),
          fail: list.fail,
        },
      }),
    )
  }

type GiftRequest = { giftID: string }

type CodeAttribute = { giftAttributeCode: string; data: string | null }

export const getCodeGift = (variables: GiftRequest) =>
  call({
    document: queries.getBarCodeGiftWalletById,
    variables,
    at: 'careResponseData.giftBarCodeGiftWalletByIdResponse.attributeList',
    read: (attributes: CodeAttribute[]): GiftCodes => {
      const found = Object.fromEntries(
        attributes.flatMap(({ giftAttributeCode, data }) => (data ? [[giftAttributeCode, data]] : [])),
      )
      const { [ENUM_CODE.QR_CODE]: codeQR = '', [ENUM_CODE.BARCODE]: codeBar = '' } = found
      const codeText = found[ENUM_CODE.CODE_TEXT] ?? ''
      if (!codeQR && !codeText && !codeBar) throw setCustomError()
      return { codeQR, codeText, codeBar }
    },
    events: codes,
  })

type GroupAnswer = Unset<Omit<GiftGroup, 'attributeList'>> & {
  attributeList?: Unset<GiftGroup['attributeList'][number]>[] | null
}

export const getInfoDetailGift = (variables: GiftRequest) =>
  call({
    document: queries.getGiftWalletDetailById,
    variables,
    at: 'careResponseData.giftWalletDetailByIdReponse.groupList',
    /** Groups and attributes without anything to read are left out. */
    read: (found: GroupAnswer[]): GiftGroup[] =>
      found.flatMap(({ groupCode, groupName, attributeList }) => {
        const attributes = (attributeList ?? [])
          .filter(({ data }) => data)
          .map((attribute) => filled({ attributeCode: '', attributeName: '', data: '' }, attribute))
        return groupCode && attributes.length > 0
          ? { groupCode, groupName: groupName ?? '', attributeList: attributes }
          : []
      }),
    events: groups,
  })

export const getPrivateLink = (variables: GiftRequest) =>
  call({
    document: queries.getGiftPrivateLinkById,
    variables,
    at: 'careResponseData.giftPrivateLinkByIdResponse.privateLink',
    read: (link: string) => {
      if (!link) throw setCustomError()
      return link
    },
    events: privateLink,
  })

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export { actionGift } from '../state/giftReducer'

const statusOf = (giftWalletID: number | string) => ({
  document: queries.getStatusGiftByGiftId,
  variables: { giftID: String(giftWalletID) },
  at: 'careResponseData.statusGiftByGiftIdReponse' as const,
})

/** `confirmAction` is a value of `ENUM_GIFT_CONFIRM`, and afterwards the gift's `confirmState`. */
export const confirmGift = (giftWalletID: number | string, confirmAction: number = ENUM_GIFT_CONFIRM.GOT) =>
  call({
    document: mutations.configGiftService,
    variables: { inputRequest: { giftWalletID: Number(giftWalletID), confirmAction } },
    at: 'configGiftService',
    refused: ({ message, messageDetail }) =>
      setCustomError(STATUS_CODE_SUCCESS_WITH_ERROR, message ?? '', messageDetail ?? ''),
    key: `${giftWalletID} ${confirmAction}`,
    landed: async (): Promise<object | undefined> => {
      const gift: Unset<typeof emptyGiftStatus> = await ask(statusOf(giftWalletID))
      return gift.confirmState === confirmAction ? gift : undefined
    },
    events: {
      start: confirmation.start,
      succeed: () => confirmation.stop({ success: true, discripstionError: {} }),
      fail: (failure) => confirmation.stop({ success: false, discripstionError: reasonOf(failure) }),
    },
  })

/** The code with which the service hides a gift, and says why. */
const HIDDEN = 'KRV003'

/** Codes, description and link are asked for at the same time, and arrive in any order. */
export function getDetailGiftNew(giftWalletID: number | string) {
  const variables = { giftID: String(giftWalletID) }
  return call({
    ...statusOf(giftWalletID),
    refused: ({ message, messageDetail }) =>
      setCustomError(undefined, message ?? '', (message === HIDDEN && messageDetail) || ''),
    read: ({
      partnerId: partner,
      ...found
    }: Unset<typeof emptyGiftStatus> & { partnerId?: number | null }) => ({
      ...filled(emptyGiftStatus, { ...found, partner }),
      giftWalletID,
    }),
    text: (failure) => (failure.error === HIDDEN ? failure.errorReason : networkTextOr()(failure)),
    events: {
      ...openGift,
      start: () => [
        openGift.start(),
        getCodeGift(variables),
        getInfoDetailGift(variables),
        getPrivateLink(variables),
      ],
    },
  })
}
