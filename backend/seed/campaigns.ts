import { FRESH, GROUP, logoOf, signOf } from '../brands'
import { DAY } from '../dates'

/** A ladder of membership steps, and a race with a ranking. */
const LADDER = 501
export const RACE = 502

const tier = (level: number, tierName: string, value: number) => ({
  level,
  tierName,
  value,
  tierSubName: value ? `${value} đơn` : 'Bắt đầu',
  extraTitle: `để lên hạng ${tierName}`,
  tierImage: '/static/art/product/bag.svg',
  tierLogo: logoOf(tierName),
  isHighest: level === 3,
  tierDescription: 'Mua sắm tại Pellora để lên hạng và nhận quà mỗi tháng.',
})

const tiers = [tier(1, 'Bạc', 2), tier(2, 'Vàng', 5), tier(3, 'Kim cương', 12)]

export const redeem = {
  redeemId: 61,
  redeemName: 'Túi giữ nhiệt Pellora',
  redeemCode: 'TUI-GIU-NHIET',
  totalQuantity: 200,
  remainingAmount: 48,
  redeemLogo: FRESH.logo,
  redeemImage: '/static/art/product/bag.svg',
  redeemAmount: 0,
  totalCustomer: 2,
  redeemBenefitList: [
    {
      benefitName: 'Túi giữ nhiệt',
      benefitCode: 'TUI',
      benefitLogo: '/static/art/product/bag.svg',
      quantity: 1,
      remainingAmount: 48,
      totalQuantity: 200,
    },
  ],
  redeemChallengeResList: [
    {
      challengeDetailId: 1,
      challengeTitle: 'Đơn hàng',
      exchangeValue: 5,
      challengeUnit: 'đơn',
      extraTitle: 'mua đủ 5 đơn để nhận quà',
    },
  ],
}

const counter = (challengeCurrent: number, challengeUnit: string) => ({
  challengeDetailId: 1,
  challengeValue: 12,
  challengeCurrent,
  challengeUnit,
  extraTitle: '',
})

export const seedCampaigns = (since: number) => [
  {
    campaignId: LADDER,
    campaignName: 'Hội viên Pellora',
    status: 'ON',
    userStatus: 'PROCESS',
    endDate: since + 60 * DAY,
    campaignLogo: signOf(FRESH.name),
    campaignBanner: '/static/art/wide/step-by-step.svg',
    uiDisplay: 'TIER',
    topRankBanner: '',
    partner: 'Pellora',
    showRedeemQuantityLeft: true,
    redeemList: [redeem],
    challengeDetailList: [counter(6, 'đơn')],
    tierList: tiers,
    tierCurrent: { currentTierLevel: 2, valueNeeded: 6, percentOnNextTier: 14, challengeDetailId: 1 },
  },
  {
    campaignId: RACE,
    campaignName: 'Đua top tích điểm',
    status: 'EXPIRE_SOON',
    userStatus: 'PROCESS',
    endDate: since + 4 * DAY,
    campaignLogo: signOf(GROUP.name),
    campaignBanner: '/static/art/wide/big-race.svg',
    uiDisplay: 'AMOUNT',
    topRankBanner: '/static/art/wide/big-race.svg',
    partner: 'Zelvano',
    showRedeemQuantityLeft: false,
    redeemList: [],
    challengeDetailList: [counter(45_900, 'điểm')],
    tierList: [],
    tierCurrent: null,
  },
]

const attribute = (attributeCode: string, value: string, attributeName = attributeCode, isShow = false) => ({
  attributeCode,
  attributeName,
  value,
  valueType: 'STRING',
  isShow,
  isConfig: false,
})

export const campaignAttributes = (campaignId: number) =>
  campaignId === RACE
    ? [
        attribute('CAMPAIGN_KIND', 'TOP'),
        attribute('UI_DISPLAY', 'AMOUNT'),
        attribute('TOP_RANK_BANNER', 'true'),
        attribute('RULES', '<p>Mỗi 100₫ mua sắm được tính một điểm đua top.</p>', 'Thể lệ', true),
      ]
    : [
        attribute('UI_DISPLAY', 'TIER'),
        attribute('SHOW_BUTTON_GETGIFT', 'true'),
        attribute('SHOW_REDEEM_QUANTITY_LEFT', 'true'),
        attribute('SHOW_REDEEM_QUANTITYCUSTOMER_LEFT', 'true'),
        attribute('MAP_BRANDNAME', 'Pellora'),
        attribute('RULES', '<p>Mỗi đơn từ 100.000₫ được tính một lượt. [MAP]</p>', 'Thể lệ', true),
      ]

const PLAYERS =
  'Hoàng Yến,Minh Tuấn,Thu Hà,Quang Huy,Ngọc Lan,Đức Anh,Bảo Trâm,Gia Bảo,Phương Thảo,Tuấn Kiệt,Khánh Vy,Hải Đăng,Mỹ Linh,Anh Khoa,Thanh Trúc,Việt Hùng,Kim Ngân,Trung Hiếu,Diễm My,Hữu Phước,Tường Vi,Nhật Minh,Cẩm Tú,Thiên Ân,Bích Ngọc'.split(
    ',',
  )

export const seedRanking = (since: number) =>
  PLAYERS.map((userInfo, index) => ({
    customerID: String(200_001 + index),
    mobile: '',
    userInfo,
    earnedValue: 98_000 - index * 3_400,
    updateDate: since - 3_600_000,
    rankNumber: index + 1,
  }))
