/** Which sections a campaign's page has, and what stands in them. */
import {
  extractBeforeAndAfterMapString,
  filterReceivedRedeemMembership,
  findCampaignWithAttributeKey,
  getHighestVIPObj,
  getUniqueProductsInventoryForMap,
  getVipLevel,
  ignoreCampaignAttributesDisplay,
  isReachHighestVIP,
  type ReceivedRedeem,
} from './campaignHelpers'
import { endingOf } from './cardPlan'
import {
  CampaignStatusEnum,
  CampaignUIDisplayEnum,
  CampaignUserStatusEnum,
  CAMPAIGN_ATTRIBUTE as CODE,
  TotalRedeemEnum,
} from './constants'
import type { challengeCampaignState } from './state/challengeCampaignReducer'
import type {
  CampaignAttribute,
  CampaignChallengeProgress,
  CampaignDetailInfo,
  CampaignRedeem,
  CampaignTier,
  CampaignTierCurrent,
} from './state/records'

const { Bar, Tem, None, Amount, Tier } = CampaignUIDisplayEnum
const { Off, ExpiredSoon } = CampaignStatusEnum

type Slots = Pick<
  typeof challengeCampaignState,
  | 'getInfoCampaignDetailData'
  | 'getRedeemForCampaignDetailData'
  | 'getReceivedGiftForCampaignDetailData'
  | 'getChallengeForCampaignDetailData'
>

/** Which slide is in view, among the exchanges and among the gifts received. */
export type SlideIndexes = { redeem: number; received: number }

const HIDDEN = { kind: 'hidden' } as const
const WAITS = { kind: 'waits' } as const
type Unanswered = typeof WAITS | { kind: 'failed'; reason: string }

type Slot = { fetching: boolean; success: boolean; error: boolean; errorReason: string }
/** Why a section has nothing to show yet. A request that hasn't begun counts as running: it is about to begin. */
function unanswered({ fetching, success, error, errorReason }: Slot): Unanswered | undefined {
  if (fetching || !(success || error)) return WAITS
  return error ? { kind: 'failed', reason: errorReason } : undefined
}

const attributeOf = (info: CampaignDetailInfo | null | undefined, code: string): string | undefined =>
  findCampaignWithAttributeKey(info?.campaignAttributeList, code)?.value
const isOn = (info: CampaignDetailInfo | null | undefined, code: string) => attributeOf(info, code) === 'true'

/** The campaign as a whole: what its page has besides the sections. */
export const headPlan = (info: CampaignDetailInfo | null | undefined) => ({
  name: info?.campaignName ?? '',
  logo: attributeOf(info, CODE.CAMPAIGN_LOGO_VER2) ?? '',
  isRanking: ['AUTO_TOP', 'TOP'].includes(attributeOf(info, CODE.CAMPAIGN_KIND) ?? ''),
  showsRankingBanner: isOn(info, CODE.TOP_RANK_MAIN_BANNER) || isOn(info, CODE.TOP_RANK_BANNER),
  productLink: attributeOf(info, CODE.BUY_PRODUCT_LINK),
})

/** How many exchanges the page shows: all that the customer may make. Without a limit, one more than they have made. */
export const turnCount = ({ totalCustomer, redeemAmount }: Partial<CampaignRedeem>): number =>
  totalCustomer === TotalRedeemEnum.Unlimited ? (redeemAmount ?? 0) + 1 : (totalCustomer ?? 0)

const isUsedUp = (redeem?: CampaignRedeem) =>
  !!redeem && redeem.redeemAmount > 0 && redeem.redeemAmount === redeem.totalCustomer

function counterOf(progress: CampaignChallengeProgress | null | undefined, isLadder: boolean) {
  const { challengeList, tierCurrent } = progress ?? {}
  const counters = (challengeList ?? []).map(({ challengeDetailList }) => challengeDetailList ?? [])
  const climbing = String(tierCurrent?.challengeDetailId)
  const counter = isLadder
    ? counters.flat().findLast(({ challengeDetailId }) => String(challengeDetailId) === climbing)
    : counters[0]?.[0]
  return { amount: Number(counter?.challengeCurrent) || 0, unit: counter?.challengeUnit ?? '' }
}

export type LadderPlan = {
  kind: 'ladder'
  tiers: CampaignTier[]
  tierCurrent?: CampaignTierCurrent | null
  startLogo: string
  amount: number
  unit: string
  /** No step is reached yet. */
  isBelowFirst: boolean
  reached?: CampaignTier
  highest?: CampaignTier
  /** The step to come, and what is missing. */
  next?: { missing: number; title: string }
}

function ladderPlan(
  info: Slots['getInfoCampaignDetailData']['data'],
  progress?: CampaignChallengeProgress | null,
): LadderPlan {
  const counter = counterOf(progress, true)
  const tiers = progress?.tierList ?? []
  const level = getVipLevel(counter.amount, tiers)
  const isHighest = isReachHighestVIP(counter.amount, tiers)
  const next = isHighest ? undefined : tiers.find((tier) => tier.level === level + 1)
  const first = tiers.find((tier) => tier.level === 1)
  return {
    kind: 'ladder',
    tiers,
    tierCurrent: progress?.tierCurrent,
    startLogo: attributeOf(info, CODE.TIERLOGO_START) ?? '',
    ...counter,
    isBelowFirst: !!first && first.value > counter.amount,
    reached: tiers[level - 1],
    highest: isHighest ? getHighestVIPObj(tiers) : undefined,
    next: next && { missing: next.value - counter.amount, title: next.extraTitle ?? '' },
  }
}

const MAP = '[MAP]'

/** The marker `[MAP]` in a text stands for a link to the nearby stores of a brand. */
function textSection({ attributeName, value }: CampaignAttribute, brand?: string) {
  const { before, after } = extractBeforeAndAfterMapString(value, MAP)
  const isSplit = value?.includes(MAP)
  return {
    title: attributeName ?? '',
    text: isSplit ? before.trim() : before,
    brand: isSplit ? brand : undefined,
    more: after.trim(),
  }
}

export function detailPlan(slots: Slots, slides: SlideIndexes) {
  const info = slots.getInfoCampaignDetailData.data
  const redeems = slots.getRedeemForCampaignDetailData.data ?? []
  const gifts = slots.getReceivedGiftForCampaignDetailData.data ?? []
  const progress = slots.getChallengeForCampaignDetailData.data
  const [first] = redeems as [CampaignRedeem?]

  const mode = attributeOf(info, CODE.UI_DISPLAY)
  const hasSteps = mode === Bar || mode === Tem
  const hasButtons = isOn(info, CODE.SHOW_BUTTON_GETGIFT)
  const showsStock = isOn(info, CODE.SHOW_REDEEM_QUANTITY_LEFT)
  const redeemsMissing = unanswered(slots.getRedeemForCampaignDetailData)
  const receivedRedeems = filterReceivedRedeemMembership(gifts, redeems)

  /** The progress towards the exchange that is in view. For one that was already made, the bar is full. */
  function turn() {
    if (redeemsMissing || isUsedUp(first)) return HIDDEN
    const { amount, unit } = counterOf(progress, false)
    const made = first?.redeemAmount ?? 0
    // With buttons there are no slides. What counts then is the next exchange.
    const place = (hasButtons ? made : slides.redeem) + 1
    const isMade = place < turnCount(first ?? {}) && made >= place
    const total = first?.redeemChallengeResList?.[0]?.exchangeValue || 1
    return {
      kind: 'turn',
      type: mode === Tem ? 'stack' : 'line',
      current: isMade ? total : amount,
      total,
      unit,
    } as const
  }
  function current() {
    if (info?.status === Off) return HIDDEN
    const missing = unanswered(slots.getChallengeForCampaignDetailData)
    if (missing) return missing
    if (hasSteps) return turn()
    if (mode === Amount) return { kind: 'amount', ...counterOf(progress, false) } as const
    return mode === Tier ? ladderPlan(info, progress) : HIDDEN
  }
  function ladderGifts() {
    if (mode !== Tier) return HIDDEN
    const giftsMissing = unanswered(slots.getReceivedGiftForCampaignDetailData)
    // The section needs both answers.
    if (redeemsMissing?.kind === 'waits' || giftsMissing?.kind === 'waits') return WAITS
    const missing = redeemsMissing ?? giftsMissing
    if (missing) return missing
    return receivedRedeems.length > 0 ? ({ kind: 'gifts', redeems: receivedRedeems } as const) : HIDDEN
  }
  function benefits() {
    if (mode === Tier) return HIDDEN
    if (redeemsMissing) return redeemsMissing
    if (mode === None || (mode === Amount && redeems.length > 1))
      return redeems.length > 0
        ? ({ kind: 'quantities', redeems, hasCup: mode === None, showsStock } as const)
        : HIDDEN
    if (hasButtons) {
      const showsLimit = isOn(info, CODE.SHOW_REDEEM_QUANTITYCUSTOMER_LEFT)
      return { kind: 'exchange', redeems, showsLimit } as const
    }
    if (!hasSteps) return { kind: 'benefits', redeem: first, showsStock } as const
    return gifts.length > 0 && isUsedUp(first)
      ? HIDDEN
      : ({ kind: 'turns', redeem: first, showsStock } as const)
  }
  function received() {
    if (mode === Tier || receivedRedeems.length === 0) return HIDDEN
    const shown: ReceivedRedeem | undefined = receivedRedeems[slides.received]
    return {
      kind: hasSteps ? 'slides' : 'list',
      title: attributeOf(info, CODE.CONTENT_GIFT_RECEIVE) ?? 'Phần quà đã nhận',
      redeems: receivedRedeems,
      /** What a store has to stock to hand out the gift in view. */
      products: getUniqueProductsInventoryForMap(shown?.dataReceived.receivedGift),
    } as const
  }
  function texts() {
    const brand = attributeOf(info, CODE.MAP_BRANDNAME)
    const list = ignoreCampaignAttributesDisplay(info?.campaignAttributeList, [
      CODE.CONTENT_GIFT_RECEIVE,
      CODE.MAP_BRANDNAME,
    ])
    return list
      .filter(({ isShow, attributeName }) => isShow === true && !attributeName?.includes('Partner Logo'))
      .map((attribute) => textSection(attribute, brand))
  }

  const ending = info ? endingOf(info) : ''
  const isClosing = info?.status === Off || info?.status === ExpiredSoon
  return {
    ending,
    /** The state that a tag shows, if any. */
    status: isClosing || info?.userStatus === CampaignUserStatusEnum.Done ? undefined : info?.status,
    current: current(),
    ladderGifts: ladderGifts(),
    benefits: benefits(),
    received: received(),
    benefitImage: mode === Tier ? attributeOf(info, CODE.TIER_BENEFIT_DESCRIPTION_IMAGE) : undefined,
    texts: texts(),
  }
}
export type DetailPlan = ReturnType<typeof detailPlan>
