import type { ModuleProps } from '@/features/modules/moduleProps'

export type GiftObjects = ModuleProps<'GiftScreen'>

export type Gift = {
  giftWalletID: number
  title: string
  subTitle: string
  /** In ms. */
  expiredDate: number
  /** The logo of the chain that gives it. */
  thumnail?: string | null
}

type Groups = Record<string, Gift[] | null>

/** The lists of the wallet, by the numbers that its service knows. */
export const LIST = { usable: 1, over: 2, waiting: 4 } as const

const PAGE_SIZE = 50

async function loadPage(
  { graphqlBase, queries }: GiftObjects,
  queryType: number,
  pageIndex: number,
): Promise<Gift[]> {
  const inputRequest = { queryType, pageIndex, pageSize: PAGE_SIZE }
  const answer = await graphqlBase<{
    getGiftWalletListByCustomerId: {
      careResponseData: {
        getGiftWalletListByCustomerIdResponse?: { mapSessionGiftRes?: Groups | null } | null
      }
    }
  }>('query', queries.getGiftWalletListByCustomerId, { inputRequest })
  const { careResponseData } = answer.getGiftWalletListByCustomerId
  const groups = careResponseData.getGiftWalletListByCustomerIdResponse?.mapSessionGiftRes ?? {}
  return Object.values(groups).flatMap((gifts) => gifts ?? [])
}

/** All gifts of a list: they are worth money, so none may be missing. */
export async function loadGifts(objects: GiftObjects, queryType: number): Promise<Gift[]> {
  const gifts = new Map<number, Gift>()
  for (let page = 1; ; page += 1) {
    const found = await loadPage(objects, queryType, page)
    const known = gifts.size
    for (const gift of found) gifts.set(gift.giftWalletID, gift)
    // A service may answer a page that doesn't exist with the last one.
    if (found.length < PAGE_SIZE || gifts.size === known) return [...gifts.values()]
  }
}

/** What the service says of gifts that the customer has neither taken nor refused. */
const WAITING = -1
const TAKE = 1

type Attribute = { attributeName: string; giftAttributeCode?: string; data: string | null }

/** A gift with the code for the till. One that is over has no code any more. */
export async function loadGift({ graphqlBase, queries }: GiftObjects, id: string | number) {
  const variables = { giftID: String(id) }
  const [state, codes, details] = await Promise.all([
    graphqlBase<{
      getStatusGiftByGiftId: {
        careResponseData: {
          messageDetail?: string
          statusGiftByGiftIdReponse?: (Pick<Gift, 'title' | 'expiredDate'> & { confirmState?: number }) | null
        }
      }
    }>('query', queries.getStatusGiftByGiftId, variables),
    graphqlBase<{
      getBarCodeGiftWalletById: {
        careResponseData: {
          giftBarCodeGiftWalletByIdResponse?: { attributeList?: Attribute[] | null } | null
        }
      }
    }>('query', queries.getBarCodeGiftWalletById, variables),
    graphqlBase<{
      getGiftWalletDetailById: {
        careResponseData: {
          giftWalletDetailByIdReponse?: { groupList?: { attributeList?: Attribute[] | null }[] | null } | null
        }
      }
    }>('query', queries.getGiftWalletDetailById, variables),
  ])
  const { statusGiftByGiftIdReponse: gift, messageDetail } = state.getStatusGiftByGiftId.careResponseData
  if (!gift) throw { errorReason: messageDetail ?? '' }
  const shown = codes.getBarCodeGiftWalletById.careResponseData.giftBarCodeGiftWalletByIdResponse
  const { groupList } = details.getGiftWalletDetailById.careResponseData.giftWalletDetailByIdReponse ?? {}
  return {
    ...gift,
    isWaiting: gift.confirmState === WAITING,
    code: shown?.attributeList?.find(({ giftAttributeCode }) => giftAttributeCode === 'CODE_TEXT')?.data,
    conditions: (groupList ?? []).flatMap(({ attributeList }) => attributeList ?? []),
  }
}

export async function takeGift({ graphqlBase, mutations }: GiftObjects, id: string | number): Promise<void> {
  const inputRequest = { giftWalletID: Number(id), confirmAction: TAKE }
  const { configGiftService } = await graphqlBase<{
    configGiftService: { isError: boolean | null; messageDetail?: string }
  }>('mutation', mutations.configGiftService, { inputRequest })
  // A gateway answers nothing but nulls for a service that is silent.
  if (configGiftService.isError !== false) throw { errorReason: configGiftService.messageDetail }
}
