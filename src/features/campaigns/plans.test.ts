import { cardPlan } from './cardPlan'
import { detailPlan, headPlan } from './detailPlan'
import { tierSegment } from './parts/progress'
import { limitNote } from './parts/RedeemCards'
import { challengeCampaignState } from './state/challengeCampaignReducer'
import type {
  CampaignChallengeProgress,
  CampaignParticipant,
  CampaignReceivedGift,
  CampaignRedeem,
  CampaignTier,
} from './state/records'

const endDate = new Date(2026, 11, 31).getTime()
const tiers = [100, 300, 600].map((value, place) => ({
  value,
  level: place + 1,
  isHighest: place === 2,
  tierName: `Hạng ${place + 1}`,
  extraTitle: `để lên hạng ${place + 1}`,
})) as CampaignTier[]

const redeem = (facts: Partial<CampaignRedeem> = {}) =>
  ({
    redeemCode: 'A',
    redeemAmount: 0,
    totalCustomer: 3,
    remainingAmount: 5,
    totalQuantity: 20,
    redeemBenefitList: [{ benefitName: 'Túi' }],
    redeemChallengeResList: [{ exchangeValue: 5, challengeUnit: 'lốc' }],
    ...facts,
  }) as CampaignRedeem

type CardFacts = Partial<CampaignParticipant> & { amount?: number }

const campaign = ({ amount = 3, ...facts }: CardFacts) =>
  ({
    status: 'ON',
    userStatus: 'PROCESS',
    uiDisplay: 'BAR',
    endDate,
    topRankBanner: '',
    redeemList: [redeem()],
    challengeDetailList: [{ challengeCurrent: amount, challengeUnit: 'lốc' }],
    tierList: tiers,
    ...facts,
  }) as CampaignParticipant

describe('a card on the home tab', () => {
  test.each<[CardFacts, form: string, frame: string, tag: string]>([
    [{}, 'framed', 'FRAME_MEDIUM', 'Đến ngày: 31/12/2026'],
    [{ showRedeemQuantityLeft: true }, 'framed', 'FRAME_MEDIUM', 'Còn 5/20 phần quà'],
    [{ showRedeemQuantityLeft: true, redeemList: [] }, 'framed', 'FRAME_MEDIUM', 'Đến ngày: 31/12/2026'],
    [
      { showRedeemQuantityLeft: true, redeemList: [redeem({ totalQuantity: null })] },
      'framed',
      'FRAME_MEDIUM',
      'Đến ngày: 31/12/2026',
    ],
    [{ showRedeemQuantityLeft: true, status: 'OUTBENEFIT' }, 'framed', 'FRAME_MEDIUM', ''],
    [{ status: 'OFF' }, 'framed', 'FRAME_MEDIUM', 'Đã kết thúc vào 31/12/2026'],
    [{ status: 'EXPIRE_SOON' }, 'framed', 'FRAME_MEDIUM', 'Sắp kết thúc: 31/12/2026'],
    [{ status: 'OFF', endDate: undefined }, 'framed', 'FRAME_MEDIUM', ''],
    [{ userStatus: 'DONE' }, 'framed', 'FRAME_SMALL', 'Đến ngày: 31/12/2026'],
    [{ userStatus: 'DONE', uiDisplay: 'AMOUNT' }, 'framed', 'FRAME_MEDIUM', 'Đến ngày: 31/12/2026'],
    [{ userStatus: 'DONE', topRankBanner: 'x' }, 'framed', 'FRAME_BIG', 'Đến ngày: 31/12/2026'],
    [{ amount: 0, status: 'OFF' }, 'banner', 'FRAME_BIG', 'Đã kết thúc vào 31/12/2026'],
    [{ amount: 0 }, 'banner', 'FRAME_MEDIUM', 'Đến ngày: 31/12/2026'],
    [
      { amount: 0, redeemList: [redeem({ redeemAmount: 1 })] },
      'framed',
      'FRAME_MEDIUM',
      'Đến ngày: 31/12/2026',
    ],
    [{ uiDisplay: 'TIER', amount: 0 }, 'introduction', 'FRAME_MEDIUM', ''],
    [
      { uiDisplay: 'TIER', amount: 0, status: 'OFF' },
      'introduction',
      'FRAME_BIG',
      'Đã kết thúc vào 31/12/2026',
    ],
    [{ uiDisplay: 'TIER', amount: 350 }, 'ladder', 'FRAME_SMALL_AVA', ''],
    [
      { uiDisplay: 'TIER', amount: 350, status: 'EXPIRE_SOON' },
      'ladder',
      'FRAME_MEDIUM',
      'Sắp kết thúc: 31/12/2026',
    ],
    [{ uiDisplay: 'TIER', amount: 600 }, 'highest', 'FRAME_SMALL_AVA', ''],
  ])('%o', (facts, form, picture, tag) => {
    expect(cardPlan(campaign(facts))).toMatchObject({ form, frame: { picture }, tag })
  })
})

type PageFacts = {
  mode?: string
  codes?: Record<string, string>
  status?: string
  userStatus?: string
  redeems?: CampaignRedeem[]
  received?: string[]
  amount?: number
  slide?: number
}

const answered = <Data>(data: Data) => ({
  data,
  fetching: false,
  success: true,
  error: false,
  errorReason: '',
  errorCode: -1,
})
const attribute = (attributeCode: string, value: string, attributeName = '') =>
  ({
    attributeCode,
    value,
    attributeName,
    isShow: attributeName !== '',
    valueType: 'STRING',
    isConfig: false,
  }) as const

function slotsOf(facts: PageFacts) {
  const { mode = 'BAR', codes = {}, redeems = [redeem()], received = [], amount = 3 } = facts
  const info = {
    campaignName: 'Chương trình',
    status: facts.status ?? 'ON',
    userStatus: facts.userStatus ?? 'PROCESS',
    endDate,
    campaignAttributeList: Object.entries({ UI_DISPLAY: mode, ...codes }).map(([code, value]) =>
      attribute(code, value),
    ),
  }
  const counter = (challengeDetailId: number, challengeCurrent: number) => ({
    challengeDetailId,
    challengeCurrent,
    challengeUnit: 'lốc',
  })
  const progress = {
    challengeList: [{ challengeDetailList: [counter(1, amount), counter(2, 350)] }],
    tierList: tiers,
    tierCurrent: { challengeDetailId: '2', currentTierLevel: 2 },
  }
  const gifts = received.map((redeemCode) => ({ redeemCode, receivedGift: [{ checkProductAvailable: [7] }] }))
  return {
    ...challengeCampaignState,
    getInfoCampaignDetailData: answered(info),
    getRedeemForCampaignDetailData: answered(redeems),
    getReceivedGiftForCampaignDetailData: answered(gifts as unknown as CampaignReceivedGift[]),
    getChallengeForCampaignDetailData: answered(progress as unknown as CampaignChallengeProgress),
  } as unknown as typeof challengeCampaignState
}
const page = (facts: PageFacts) => detailPlan(slotsOf(facts), { redeem: facts.slide ?? 0, received: 0 })

describe("a campaign's page", () => {
  const used = (redeemAmount: number, totalCustomer = 3) => [redeem({ redeemAmount, totalCustomer })]
  const buttons = { SHOW_BUTTON_GETGIFT: 'true' }
  const two = [redeem(), redeem({ redeemCode: 'B' })]

  test.each<[PageFacts, current: string, benefits: string, received: string]>([
    [{}, 'turn', 'turns', 'hidden'],
    [{ mode: 'CHECKBOX', received: ['A'] }, 'turn', 'turns', 'slides'],
    [{ received: ['Z'] }, 'turn', 'turns', 'hidden'],
    [{ status: 'OFF' }, 'hidden', 'turns', 'hidden'],
    [{ redeems: used(2, 2) }, 'hidden', 'turns', 'hidden'],
    [{ redeems: used(2, 2), received: ['A'] }, 'hidden', 'hidden', 'slides'],
    [{ codes: buttons, redeems: two }, 'turn', 'exchange', 'hidden'],
    [{ codes: { SHOW_BUTTON_GETGIFT: 'True' } }, 'turn', 'turns', 'hidden'],
    [{ mode: 'AMOUNT', received: ['A'] }, 'amount', 'benefits', 'list'],
    [{ mode: 'AMOUNT', redeems: two, codes: buttons }, 'amount', 'quantities', 'hidden'],
    [{ mode: 'NONE' }, 'hidden', 'quantities', 'hidden'],
    [{ mode: 'NONE', redeems: [] }, 'hidden', 'hidden', 'hidden'],
    [{ mode: 'other' }, 'hidden', 'benefits', 'hidden'],
    [{ mode: 'TIER', received: ['A'] }, 'ladder', 'hidden', 'hidden'],
  ])('%o', (facts, current, benefits, received) => {
    const plan = page(facts)
    expect([plan.current.kind, plan.benefits.kind, plan.received.kind]).toEqual([current, benefits, received])
    expect(plan.ladderGifts.kind).toBe(facts.mode === 'TIER' ? 'gifts' : 'hidden')
  })

  test.each<[PageFacts, ending: string, status: string | undefined]>([
    [{}, '', 'ON'],
    [{ status: 'OUTBENEFIT' }, '', 'OUTBENEFIT'],
    [{ status: 'OUTBENEFIT', userStatus: 'DONE' }, '', undefined],
    [{ status: 'OFF' }, 'Chương trình đã kết thúc vào 31/12/2026', undefined],
    [{ status: 'EXPIRE_SOON' }, 'Sắp kết thúc: 31/12/2026', undefined],
  ])('what the page of %o says about its end', (facts, ending, status) => {
    expect(page(facts)).toMatchObject({ ending, status })
  })

  test.each<[what: string, PageFacts, current: number]>([
    ['the exchange to come', { redeems: used(2, -1), slide: 2 }, 3],
    ['one that was made', { redeems: used(2, -1), slide: 1 }, 5],
    ['the last of a limited number', { redeems: used(2), slide: 2 }, 3],
    ['the exchange to come, where there are no slides', { redeems: used(2), codes: buttons }, 3],
  ])('the bar shows %s', (_what, facts, current) => {
    expect(page(facts).current).toMatchObject({ kind: 'turn', current, total: 5 })
  })

  test('the ladder follows its own counter, and says what is missing', () => {
    expect(page({ mode: 'TIER' }).current).toMatchObject({
      amount: 350,
      reached: { level: 2 },
      next: { missing: 250, title: 'để lên hạng 3' },
      highest: undefined,
    })
  })

  test('each section waits and fails for itself', () => {
    const slots = slotsOf({})
    const failed = {
      ...slots.getRedeemForCampaignDetailData,
      success: false,
      error: true,
      errorReason: 'Lỗi',
    }
    const none = { redeem: 0, received: 0 }
    const waits = {
      ...slots,
      getChallengeForCampaignDetailData: challengeCampaignState.getChallengeForCampaignDetailData,
    }
    expect(detailPlan(waits, none)).toMatchObject({ current: { kind: 'waits' }, benefits: { kind: 'turns' } })
    // Without the list of exchanges the bar wouldn't know its target.
    expect(detailPlan({ ...slots, getRedeemForCampaignDetailData: failed }, none)).toMatchObject({
      current: { kind: 'hidden' },
      benefits: { kind: 'failed', reason: 'Lỗi' },
    })
  })

  test('the marker [MAP] in a text becomes a link to the stores of the brand', () => {
    const slots = slotsOf({})
    const { data: info } = slots.getInfoCampaignDetailData
    const texts = [
      attribute('RULES', 'Mua hàng [MAP] rồi nhận quà', 'Thể lệ'),
      attribute('LOGO', 'x', 'Partner Logo 1'),
      attribute('CONTENT_GIFT_RECEIVE', '', 'Quà'),
    ]
    const textsWith = (more: ReturnType<typeof attribute>[]) => {
      const campaignAttributeList = [...texts, ...more]
      const data = { ...slots.getInfoCampaignDetailData, data: info && { ...info, campaignAttributeList } }
      return detailPlan({ ...slots, getInfoCampaignDetailData: data }, { redeem: 0, received: 0 }).texts
    }
    const text = { title: 'Thể lệ', text: 'Mua hàng', more: 'rồi nhận quà' }
    expect(textsWith([attribute('MAP_BRANDNAME', 'Pellora')])).toEqual([{ ...text, brand: 'Pellora' }])
    expect(textsWith([])).toEqual([{ ...text, brand: undefined }])
  })

  test.each([
    ['AUTO_TOP', true],
    ['TOP', true],
    ['OTHER', false],
  ])('a campaign of the kind %s has a ranking: %s', (CAMPAIGN_KIND, isRanking) => {
    expect(headPlan(slotsOf({ codes: { CAMPAIGN_KIND } }).getInfoCampaignDetailData.data)).toMatchObject({
      isRanking,
    })
  })
})

test.each([
  [1, 3, '*Lưu ý: Bạn đã đổi 1/3 phần quà.'],
  [3, 3, '*Lưu ý: Bạn đã đổi quà tối đa 3 lần.'],
  [3, -1, ''],
  [0, undefined, '*Lưu ý: Bạn đã đổi quà tối đa 0 lần.'],
])('the note after %s of %s possible exchanges: "%s"', (redeemAmount, totalCustomer, note) => {
  expect(limitNote({ redeemAmount, totalCustomer })).toBe(note)
})

test.each([
  [0, { current: 100, total: 100 }],
  [1, { current: 50, total: 200 }],
  [2, { current: 0, total: 300 }],
])('with 150 collected, part %d of the ladder is at %o', (place, segment) => {
  expect(tierSegment(tiers[place], tiers[place - 1], 150, 1)).toEqual(segment)
})
