import { DAY } from '../dates'
import type { Customer } from '../world'
import { seedCampaigns } from './campaigns'

export type Gift = {
  id: number
  title: string
  subTitle: string
  /** Groups of the wallet. */
  group:
    | 'giftExpiring'
    | 'giftAccept'
    | 'giftConfirming'
    | 'giftUsed'
    | 'giftExpired'
    | 'giftRejected'
    | 'giftCancelled'
  partnerID: number
  code: string
  expiresAt: number
  createdAt: number
  /** Shown in the popup of the home tab until it is accepted. */
  isNew: boolean
}

/** Number of each group among the states that the app knows. */
export const giftStates: Record<Gift['group'], string> = {
  giftAccept: '1',
  giftUsed: '2',
  giftExpired: '3',
  giftCancelled: '4',
  giftExpiring: '5',
  giftRejected: '6',
  giftConfirming: '-1',
}

export const giftPicture = '/static/vudiver/images/special_offer.webp'

const GIFTS: [string, string, Gift['group'], number, number][] = [
  ['Phiếu mua hàng 200.000₫', 'Áp dụng tại Norbavia', 'giftAccept', 8, 40],
  ['Giảm 15% rau củ tươi', 'Áp dụng tại Pellora', 'giftExpiring', 5, 2],
  ['Quà sinh nhật 50.000₫', 'Áp dụng tại mọi cửa hàng Zelvano', 'giftConfirming', 2, 20],
  ['Miễn phí vệ sinh máy lạnh', 'Đã dùng tại Thợ Velmora', 'giftUsed', 19, -10],
  ['Phiếu mua hàng 100.000₫', 'Áp dụng tại Velmora', 'giftExpired', 6, -30],
  ['Tặng túi giữ nhiệt', 'Bạn đã từ chối quà này', 'giftRejected', 5, 10],
  ['Tặng ốp lưng', 'Chương trình đã huỷ', 'giftCancelled', 8, 15],
  ['Giảm 30.000₫ phí giao hàng', 'Áp dụng tại Pellora', 'giftExpiring', 5, 4],
  ['Giảm 10% phụ kiện', 'Áp dụng tại Norbavia', 'giftAccept', 8, 55],
  ['Đổi cũ lấy mới thêm 500.000₫', 'Áp dụng tại Velmora', 'giftAccept', 6, 70],
  ['Hộp sữa dùng thử', 'Nhận tại Pellora', 'giftConfirming', 5, 12],
]

/** What the customer's campaigns have brought so far: their pages send there for it. */
const campaignGifts = seedCampaigns().flatMap(({ campaignName, brand, redeems, given }) =>
  given.map((place, index): (typeof GIFTS)[number] => [
    redeems[place].redeemName,
    `Quà từ “${campaignName}”`,
    'giftAccept',
    brand.partnerID,
    30 - given.length + index,
  ]),
)

export const seedGifts = ({ since, openingPoints }: Customer): Gift[] =>
  openingPoints === 0
    ? []
    : [...GIFTS, ...campaignGifts].map(([title, subTitle, group, partnerID, daysLeft], index) => ({
        id: 5001 + index,
        title,
        subTitle,
        group,
        partnerID,
        code: `QUA${5001 + index}7731`,
        expiresAt: since + daysLeft * DAY,
        createdAt: since - 15 * DAY,
        isNew: group === 'giftConfirming' || index === 1,
      }))
