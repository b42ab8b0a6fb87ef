import { type Brand, FRESH, GROUP, HOME, logoOf, MOBILE, ribbonOf, signOf } from '../brands'
import { DAY } from '../dates'

/** What a customer collects. A purchase of the kind that the campaign counts adds `step`. */
type Counter = { unit: string; amount: number; step: number }

export type Redeem = {
  redeemId: number
  redeemCode: string
  redeemName: string
  logo: string
  image: string
  benefits: { name: string; image: string; quantity: number }[]
  /** Gifts in all, and those that are left for all customers together. */
  stock: number
  left: number
  /** Exchanges that one customer may make; -1 for any number. */
  limit: number
  /** Of each counter, in their order. */
  costs: number[]
  /** Comes by itself when the customer reaches this step of the ladder. */
  level?: number
}

export type Tier = {
  level: number
  tierName: string
  value: number
  tierSubName: string
  extraTitle: string
  tierImage: string
  tierLogo: string
  isHighest: boolean
  tierDescription: string
}

export type Campaign = {
  campaignId: number
  campaignName: string
  status: 'ON' | 'OFF' | 'EXPIRE_SOON' | 'OUTBENEFIT'
  endsIn: number
  brand: Brand
  banner: string
  uiDisplay: 'BAR' | 'CHECKBOX' | 'TIER' | 'AMOUNT' | 'NONE'
  counters: Counter[]
  redeems: Redeem[]
  /** The gifts with which a customer begins, by their place among `redeems`. */
  given: number[]
  tiers: Tier[]
  /** Of a race: how many run, how many win, and whether it is over. */
  race?: { runners: number; winners: number; isOver: boolean }
  isPromoted: boolean
  showsStock: boolean
  attributes: Record<string, string>
  /** Sections of the campaign's page, by title. */
  texts: Record<string, string>
}

/** A race that notifications lead to. */
export const RACE = 502
export const EXCHANGE = 505

const art = (name: string) => `/static/art/product/${name}.svg`

const gift = (name: string, picture: string, quantity = 1) => ({ name, image: art(picture), quantity })

type Facts = Partial<Campaign> & Pick<Campaign, 'campaignName' | 'brand' | 'uiDisplay'>

const campaign = (campaignId: number, facts: Facts): Campaign => ({
  campaignId,
  status: 'ON',
  endsIn: 30,
  banner: '/static/art/wide/step-by-step.svg',
  counters: [],
  redeems: [],
  given: [],
  tiers: [],
  isPromoted: false,
  showsStock: false,
  texts: {},
  ...facts,
  attributes: { UI_DISPLAY: facts.uiDisplay, ...facts.attributes },
})

const redeem = (
  redeemId: number,
  brand: Brand,
  benefits: Redeem['benefits'],
  facts: Partial<Redeem> = {},
): Redeem => ({
  redeemId,
  redeemCode: `QUA-${redeemId}`,
  redeemName: benefits[0].name,
  logo: ribbonOf(brand.name),
  image: benefits[0].image,
  benefits,
  stock: 200,
  left: 128,
  limit: 1,
  costs: [],
  ...facts,
})

const tier = (level: number, tierName: string, value: number, logo: string): Tier => ({
  level,
  tierName,
  value,
  tierSubName: String(value),
  extraTitle: `để lên hạng ${tierName}`,
  tierImage: '/static/art/tier/crown.svg',
  tierLogo: `/static/art/tier/${logo}.svg`,
  isHighest: level === 3,
  tierDescription: 'Mua sắm tại Pellora để lên hạng và nhận quà mỗi tháng.',
})

/** One campaign of each form, and the states in which a campaign ends. */
export const seedCampaigns = (): Campaign[] => [
  campaign(501, {
    campaignName: 'Thăng hạng VIP, nhận đặc quyền cả năm',
    brand: FRESH,
    uiDisplay: 'TIER',
    isPromoted: true,
    endsIn: 60,
    counters: [{ unit: 'điểm', amount: 350, step: 150 }],
    tiers: [
      tier(1, 'Bạc', 100, 'rank_2'),
      tier(2, 'Vàng', 300, 'rank_1'),
      tier(3, 'Kim cương', 600, 'crown'),
    ],
    redeems: [
      redeem(601, FRESH, [gift('Túi vải đi chợ Pellora', 'bag')], { level: 1 }),
      redeem(602, FRESH, [gift('Giỏ trái cây tươi theo mùa 2 kg', 'vegetables')], { level: 2 }),
      redeem(603, FRESH, [gift('Tai nghe chụp tai Sora', 'headphones')], { level: 3 }),
    ],
    given: [0, 1],
    attributes: { TIER_BENEFIT_DESCRIPTION_IMAGE: '/static/art/campaign/vip-benefits.svg' },
    texts: { 'Thể lệ chương trình': 'Mỗi 10.000₫ mua sắm tại Pellora được tính một điểm thăng hạng.' },
  }),
  campaign(RACE, {
    campaignName: 'Đua top tích điểm',
    brand: GROUP,
    uiDisplay: 'AMOUNT',
    isPromoted: true,
    endsIn: 12,
    banner: '/static/art/wide/big-race.svg',
    counters: [{ unit: 'điểm', amount: 6850, step: 2000 }],
    race: { runners: 45, winners: 10, isOver: false },
    attributes: { UI_DISPLAY: 'NONE', CAMPAIGN_KIND: 'AUTO_TOP', TOP_RANK_BANNER: 'true' },
    texts: {
      'Thể lệ chương trình': 'Mỗi 100₫ mua sắm được tính một điểm đua top.',
      'Giải thưởng': '10 khách hàng dẫn đầu nhận phiếu mua hàng và một phần quà công nghệ.',
    },
  }),
  campaign(503, {
    campaignName: 'Mua 5 lốc sữa tươi, nhận hộp giữ nhiệt',
    banner: '/static/art/wide/milk-box.svg',
    brand: FRESH,
    uiDisplay: 'BAR',
    showsStock: true,
    counters: [{ unit: 'lốc', amount: 3, step: 1 }],
    redeems: [
      redeem(
        611,
        FRESH,
        [gift('Hộp giữ nhiệt hai ngăn 1,2 lít', 'bag'), gift('Phiếu mua hàng 30.000₫', 'card')],
        {
          left: 12,
          limit: 3,
          costs: [5],
        },
      ),
    ],
    given: [0],
    attributes: {
      SHOW_REDEEM_QUANTITY_LEFT: 'true',
      MAP_BRANDNAME: 'Pellora',
      BUY_PRODUCT_LINK: '/static/pages/fresh-market.html',
    },
    texts: {
      'Thể lệ chương trình':
        'Mỗi 5 lốc sữa tươi bất kỳ (lốc từ 4 hộp) được đổi một phần quà. Mỗi khách hàng đổi tối đa 3 lần. [MAP]',
    },
  }),
  campaign(504, {
    campaignName: 'Đi chợ 10 lần, nhận ngay giỏ trái cây tươi',
    banner: '/static/art/wide/ten-visits.svg',
    brand: FRESH,
    uiDisplay: 'CHECKBOX',
    counters: [{ unit: 'lần', amount: 3, step: 1 }],
    redeems: [
      redeem(621, FRESH, [gift('Giỏ trái cây tươi theo mùa 2 kg', 'vegetables')], {
        limit: -1,
        costs: [10],
      }),
    ],
    given: [0, 0],
    attributes: { SHOW_REDEEM_QUANTITY_LEFT: 'true' },
    texts: { 'Thể lệ chương trình': 'Mỗi đơn từ 300.000₫ được tính một lần đi chợ.' },
  }),
  campaign(EXCHANGE, {
    campaignName: 'Tích nắp chai, đổi quà xanh',
    banner: '/static/art/wide/bottle-caps.svg',
    brand: FRESH,
    uiDisplay: 'BAR',
    counters: [
      { unit: 'nắp', amount: 30, step: 12 },
      { unit: 'vỏ hộp', amount: 2, step: 1 },
    ],
    redeems: [
      redeem(631, FRESH, [gift('Thùng sữa tươi 48 hộp', 'milk')], { left: 12, limit: 5, costs: [36, 0] }),
      redeem(632, FRESH, [gift('Túi vải đi chợ', 'bag')], { stock: 50, left: 0, limit: 2, costs: [12, 0] }),
      redeem(633, FRESH, [gift('Bình lọc nước gia đình', 'filter')], {
        stock: 1,
        left: 1,
        costs: [24, 2],
      }),
    ],
    attributes: { SHOW_BUTTON_GETGIFT: 'true', SHOW_REDEEM_QUANTITYCUSTOMER_LEFT: 'true' },
    texts: { 'Thể lệ chương trình': 'Mỗi nắp chai nước giải khát mua tại Pellora được tính một lần.' },
  }),
  campaign(506, {
    campaignName: 'Tích luỹ mua sắm gia dụng',
    banner: '/static/art/wide/household.svg',
    brand: HOME,
    uiDisplay: 'AMOUNT',
    counters: [{ unit: 'điểm', amount: 1_234_567, step: 250_000 }],
    redeems: [
      redeem(641, HOME, [gift('Phiếu mua hàng 500.000₫', 'card', 100)], { stock: 100, left: 64 }),
      redeem(642, HOME, [gift('Tủ lạnh Sora 300 lít', 'fridge', 5)], { stock: 5, left: 5 }),
    ],
    attributes: { SHOW_REDEEM_QUANTITY_LEFT: 'true' },
    texts: {
      'Thể lệ chương trình': 'Khách hàng đạt từ 2.000.000 điểm được chọn quà khi chương trình kết thúc.',
    },
  }),
  campaign(507, {
    campaignName: 'Thu cũ đổi mới cùng Norbavia',
    banner: '/static/art/wide/trade-in.svg',
    brand: MOBILE,
    uiDisplay: 'NONE',
    counters: [{ unit: 'máy', amount: 1, step: 1 }],
    redeems: [redeem(651, MOBILE, [gift('Phiếu phụ kiện 200.000₫', 'card', 300)])],
    attributes: { MAP_BRANDNAME: 'Norbavia' },
    texts: {
      'Cách tham gia': 'Mang máy cũ đến cửa hàng gần nhất. [MAP] Cần biết giá thu máy, gọi 1900 1234.',
    },
  }),
  campaign(508, {
    campaignName: 'Đua top kỳ trước',
    brand: HOME,
    uiDisplay: 'AMOUNT',
    status: 'OFF',
    endsIn: -3,
    banner: '/static/art/wide/big-race.svg',
    counters: [{ unit: 'điểm', amount: 9350, step: 0 }],
    race: { runners: 25, winners: 10, isOver: true },
    attributes: { UI_DISPLAY: 'NONE', CAMPAIGN_KIND: 'TOP' },
    texts: { 'Thể lệ chương trình': 'Kết quả được chốt vào ngày cuối của chương trình.' },
  }),
  campaign(509, {
    campaignName: 'Mua 4 hộp bánh, nhận ly thuỷ tinh',
    brand: FRESH,
    uiDisplay: 'BAR',
    status: 'OFF',
    endsIn: -8,
    counters: [{ unit: 'hộp', amount: 1, step: 0 }],
    redeems: [redeem(661, FRESH, [gift('Bộ ly thuỷ tinh', 'filter')], { costs: [4] })],
  }),
  campaign(510, {
    campaignName: 'Mua gia dụng, nhận phiếu vệ sinh máy',
    banner: '/static/art/wide/clean-machine.svg',
    brand: HOME,
    uiDisplay: 'CHECKBOX',
    status: 'EXPIRE_SOON',
    endsIn: 2,
    counters: [{ unit: 'đơn', amount: 1, step: 1 }],
    redeems: [redeem(671, HOME, [gift('Phiếu vệ sinh máy lạnh', 'aircon')], { costs: [4] })],
  }),
  campaign(511, {
    campaignName: 'Mua 3 phụ kiện, nhận tai nghe',
    brand: MOBILE,
    uiDisplay: 'BAR',
    status: 'OUTBENEFIT',
    counters: [{ unit: 'món', amount: 2, step: 0 }],
    redeems: [redeem(681, MOBILE, [gift('Tai nghe Sora', 'headphones')], { left: 0, costs: [3] })],
  }),
  campaign(512, {
    campaignName: 'Mua đủ 5 đơn nhận quà tặng',
    brand: GROUP,
    uiDisplay: 'BAR',
    counters: [{ unit: 'đơn', amount: 0, step: 1 }],
    redeems: [redeem(691, GROUP, [gift('Phiếu mua hàng 100.000₫', 'card')], { costs: [5] })],
    texts: { 'Thể lệ chương trình': 'Mỗi đơn từ 200.000₫ tại mọi cửa hàng được tính một lần.' },
  }),
]

export const logosOf = ({ brand }: Campaign) => ({ sign: signOf(brand.name), round: logoOf(brand.name) })

const FAMILIES = ['Lê', 'Phạm', 'Đỗ', 'Trần', 'Nguyễn', 'Vũ', 'Hoàng']
const PLAYERS =
  'Thu Hà,Anh Tuấn,Mai Lan,Ngọc Trâm,Quốc Bảo,Kim Oanh,Văn Thành,Bích Phượng,Minh Tuấn,Quang Huy,Đức Anh,Bảo Trâm,Gia Bảo,Phương Thảo,Tuấn Kiệt,Khánh Vy,Hải Đăng,Mỹ Linh,Anh Khoa,Thanh Trúc,Việt Hùng,Kim Ngân,Trung Hiếu,Diễm My,Hữu Phước'.split(
    ',',
  )

/** Everybody else in a race, in their order. */
export const seedRunners = (count: number, since: number) =>
  Array.from({ length: count }, (_, index) => ({
    customerID: String(200_001 + index),
    mobile: 'xxxxxxx000',
    userInfo: `${FAMILIES[index % FAMILIES.length]} ${PLAYERS[index % PLAYERS.length]}`,
    earnedValue: Math.round(12_960 * 0.94 ** index),
    updateDate: since - 3_600_000,
  }))

/** What winners of a race get. */
export const seedPrizes = (since: number) =>
  [gift('Phiếu mua hàng 1.000.000₫', 'card'), gift('Tai nghe chụp tai Sora', 'headphones')].map(
    ({ name, image }) => ({ benefitName: name, benefitLogo: image, expiredDate: since + 30 * DAY }),
  )
