import { care, type PageRequest, pageOf } from '../answers'
import { CLEAN, FRESH, GROUP, HOME, MOBILE } from '../brands'
import { DAY } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { memory } from '../memory'
import { type Gift, giftPicture, giftStates, seedGifts } from '../seed/gifts'
import type { Customer, World } from '../world'

export const giftsOf = memory((customer: Customer): Gift[] => seedGifts(customer))

type GiftFacts = Partial<Pick<Gift, 'title' | 'subTitle' | 'partnerID'>>

export function addVoucher(world: World, customer: Customer, facts: GiftFacts = {}): number {
  const gifts = giftsOf(customer)
  const id = Math.max(5000, ...gifts.map((gift) => gift.id)) + 1
  gifts.unshift({
    id,
    title: 'Phiếu mua hàng 50.000₫',
    subTitle: 'Áp dụng tại mọi cửa hàng Zelvano',
    group: 'giftAccept',
    partnerID: 2,
    code: `QUA${id}5500`,
    expiresAt: world.now() + 30 * DAY,
    createdAt: world.now(),
    isNew: false,
    ...facts,
  })
  return id
}

/** The first gifts of the wallet are new, and told of on the home tab. */
export function announceGifts(customer: Customer, isOn: boolean): void {
  for (const [index, gift] of giftsOf(customer).entries()) gift.isNew = isOn && index < 2
}

const stateOf = ({ group }: Gift) => {
  const confirmState = group === 'giftConfirming' ? -1 : group === 'giftRejected' ? 0 : 1
  return { status: giftStates[group], confirmState }
}

const showGift = (gift: Gift) => ({
  ...stateOf(gift),
  giftWalletID: gift.id,
  title: gift.title,
  mainTitle: gift.title,
  subTitle: gift.subTitle,
  descriptionImage: giftPicture,
  thumnail: [GROUP, ...CHAINS].find(({ partnerID }) => partnerID === gift.partnerID)?.logo ?? giftPicture,
  partnerID: gift.partnerID,
  expiredDate: gift.expiresAt,
  createdDate: gift.createdAt,
  expireType: 'DATE',
  confirmExpiredDuration: 0,
  usedDate: gift.group === 'giftUsed' ? gift.expiresAt : 0,
  rejectedDate: gift.group === 'giftRejected' ? gift.createdAt : 0,
})

const attribute = (giftAttributeCode: string, data: string, rest = {}) => ({
  giftAttributeCode,
  attributeCode: giftAttributeCode,
  attributeName: giftAttributeCode,
  dataType: 'string',
  data,
  isActive: true,
  ...rest,
})

const CHAINS = [FRESH, HOME, MOBILE, CLEAN]

/** The longer record of popups and confirmations. Gifts of the whole group bring no pictures. */
const showConfigGift = (gift: Gift) => ({
  ...stateOf(gift),
  giftWalletID: String(gift.id),
  giftTypeID: 1,
  giftKey: `GIFT-${gift.id}`,
  partnerGiftCode: gift.code,
  title: gift.title,
  partnerID: gift.partnerID,
  expiredDate: gift.expiresAt,
  createdDate: gift.createdAt,
  isActive: true,
  giftDetail: [
    {
      groupID: 1,
      groupCode: 'CONDITIONAL_USAGE',
      groupName: 'Điều kiện sử dụng',
      isActive: true,
      attributeList: [attribute('CONDITIONAL_USAGE', gift.subTitle)],
    },
    {
      groupID: 2,
      groupCode: 'EXTRA_DATAS',
      groupName: 'Thông tin',
      isActive: true,
      attributeList: [
        attribute('CONFIRM_STATE', String(stateOf(gift).confirmState)),
        ...CHAINS.filter(({ partnerID }) => partnerID === gift.partnerID).flatMap(({ logo }) => [
          attribute('GIFT_LOGO_URL', giftPicture),
          attribute('BRAND_LIST_LOGO_URL', logo),
        ]),
      ],
    },
  ],
})

/** Which groups each list of the wallet shows. */
const LISTS: Record<number, Gift['group'][]> = {
  1: ['giftExpiring', 'giftAccept'],
  2: ['giftUsed', 'giftExpired', 'giftRejected', 'giftCancelled'],
  4: ['giftConfirming'],
}

/** New gifts can be used, and so be listed, only once they are accepted. */
const listed = (customer: Customer, list: number): Gift[] =>
  giftsOf(customer).filter(
    ({ group, isNew }) => LISTS[list]?.includes(group) && (group === 'giftConfirming' || !isNew),
  )

const findGift = ({ giftID }: { giftID: string }, { customer }: CustomerCall) =>
  giftsOf(customer).find(({ id }) => id === Number(giftID))

const missing = () => care({ isError: true, message: 'KRV003', messageDetail: 'Quà tặng không tồn tại.' })

/** 1 takes the gift, 0 refuses it. */
function settle(gift: Gift, action: number): void {
  if (gift.group === 'giftConfirming') gift.group = action === 0 ? 'giftRejected' : 'giftAccept'
  gift.isNew = false
}

type ListRequest = PageRequest & { queryType: number }
type AcceptRequest = { giftWalletID: number }

export const giftWallet: Feature = {
  customers: {
    getGiftWalletListByCustomerId: ({ inputRequest }: { inputRequest: ListRequest }, { customer }) => {
      const gifts = listed(customer, inputRequest.queryType)
      const page = pageOf(gifts, inputRequest)
      const mapSessionGiftRes = Object.fromEntries(
        Object.keys(giftStates).map((name) => [
          name,
          page.filter(({ group }) => group === name).map(showGift),
        ]),
      )
      return care({
        getGiftWalletListByCustomerIdResponse: {
          ...inputRequest,
          totalSize: gifts.length,
          mapSessionGiftRes,
        },
      })
    },
    getCountGiftNumberByType: (_: unknown, { customer }) =>
      care({ countingData: listed(customer, 1).length }),
    getStatusGiftByGiftId: (args: { giftID: string }, call) => {
      const gift = findGift(args, call)
      if (!gift) return missing()
      const { partnerID, code } = gift
      return care({
        statusGiftByGiftIdReponse: { ...showGift(gift), partnerId: partnerID, partnerGiftCode: code },
      })
    },
    getGiftWalletDetailById: (args: { giftID: string }, call) => {
      const gift = findGift(args, call)
      if (!gift) return missing()
      const usage = attribute('CONDITIONAL_USAGE', `${gift.subTitle}. Mỗi hoá đơn dùng một phiếu.`, {
        attributeName: 'Điều kiện sử dụng',
      })
      const group = { groupCode: 'CONDITIONAL_USAGE', groupName: 'Điều kiện sử dụng', attributeList: [usage] }
      return care({ giftWalletDetailByIdReponse: { partnerId: gift.partnerID, groupList: [group] } })
    },
    getBarCodeGiftWalletById: (args: { giftID: string }, call) => {
      const gift = findGift(args, call)
      if (!gift || !LISTS[1].includes(gift.group)) return missing()
      return care({
        giftBarCodeGiftWalletByIdResponse: {
          groupID: 1,
          groupCode: 'QRCODE',
          isActive: true,
          attributeList: [
            attribute('QRCODE', gift.code, { isGenerateQRCode: true }),
            attribute('BARCODE', gift.code, { isGenerateBarcode: true }),
            attribute('CODE_TEXT', gift.code),
          ],
        },
      })
    },
    getGiftPrivateLinkById: () => care({ giftPrivateLinkByIdResponse: { privateLink: '' } }),
    getGiftWalletShowPopup: (_: unknown, { customer }) =>
      care({
        listConfigGiftResponse: giftsOf(customer)
          .filter(({ isNew }) => isNew)
          .map(showConfigGift),
      }),
    configGiftService: (
      { inputRequest }: { inputRequest: { giftWalletID: number; confirmAction: number } },
      { customer },
    ) => {
      const gift = giftsOf(customer).find(({ id }) => id === Number(inputRequest.giftWalletID))
      if (!gift) return missing().careResponseData
      settle(gift, inputRequest.confirmAction)
      return { isError: false, message: '', configGiftResponse: showConfigGift(gift) }
    },
    doAcceptPopupGift: ({ inputRequest }: { inputRequest: AcceptRequest }, { customer }) => {
      const gift = giftsOf(customer).find(({ id }) => id === Number(inputRequest.giftWalletID))
      if (!gift) return missing()
      settle(gift, 1)
      return care({ configGiftResponse: showConfigGift(gift) })
    },
    doBatchAcceptPopupGift: ({ inputRequest }: { inputRequest: AcceptRequest[] }, { customer }) => {
      const ids = inputRequest.map(({ giftWalletID }) => Number(giftWalletID))
      const gifts = giftsOf(customer).filter(({ id }) => ids.includes(id))
      for (const gift of gifts) settle(gift, 1)
      return care({ listConfigGiftResponse: gifts.map(showConfigGift) })
    },
  },
}
