/** How the home tab shows a campaign. */
import {
  allChallengeCurrentAreZero,
  allRedeemAmountAreZero,
  formatTimestamp,
  getVipLevel,
  isReachHighestVIP,
} from './campaignHelpers'
import {
  CampaignFrameSize,
  CampaignStatusEnum,
  CampaignUIDisplayEnum,
  CampaignUserStatusEnum,
} from './constants'
import type { CampaignParticipant } from './state/records'

const { Bar, Tem, None, Tier } = CampaignUIDisplayEnum
const { Off, ExpiredSoon, OutBenefit } = CampaignStatusEnum

/** A picture of `ICON_CAMPAIGN`, and the size that gives the card its height. */
const FRAMES = {
  small: { picture: 'FRAME_SMALL', ...CampaignFrameSize.Small },
  smallWithName: { picture: 'FRAME_SMALL_AVA', ...CampaignFrameSize.SmallAva },
  medium: { picture: 'FRAME_MEDIUM', ...CampaignFrameSize.Medium },
  big: { picture: 'FRAME_BIG', ...CampaignFrameSize.Big },
} as const

/** When a campaign ends or has ended; empty for one that goes on, or without a date. */
export function endingOf({ status, endDate }: Pick<CampaignParticipant, 'status' | 'endDate'>): string {
  const date = formatTimestamp(endDate, true)
  if (!date) return ''
  if (status === Off) return `Chương trình đã kết thúc vào ${date}`
  return status === ExpiredSoon ? `Sắp kết thúc: ${date}` : ''
}

const endingOnCard = (campaign: CampaignParticipant) =>
  endingOf(campaign).replace('Chương trình đã kết thúc', 'Đã kết thúc')

/** The text in the corner of a card; cards with a ladder of steps have another. */
function tagOf(campaign: CampaignParticipant): string {
  const { status, endDate, showRedeemQuantityLeft, redeemList } = campaign
  if (status === OutBenefit) return ''
  if (status === Off || status === ExpiredSoon) return endingOnCard(campaign)
  const { remainingAmount, totalQuantity = null } = redeemList?.[0] ?? {}
  if (showRedeemQuantityLeft && totalQuantity !== null)
    return `Còn ${remainingAmount ?? 0}/${totalQuantity} phần quà`
  const date = formatTimestamp(endDate, true)
  return date && `Đến ngày: ${date}`
}

export function cardPlan(campaign: CampaignParticipant) {
  const { uiDisplay, status, userStatus, tierList, challengeDetailList, redeemList } = campaign
  const [counter] = challengeDetailList ?? []
  const [cost] = redeemList?.[0]?.redeemChallengeResList ?? []
  const amount = Number(counter?.challengeCurrent) || 0

  const isLadder = uiDisplay === Tier
  const isClosing = status === Off || status === ExpiredSoon
  const isDone = userStatus === CampaignUserStatusEnum.Done
  const hasSteps = uiDisplay === Bar || uiDisplay === Tem
  const isUntouched = allRedeemAmountAreZero(redeemList) && allChallengeCurrentAreZero(challengeDetailList)
  const isBanner = campaign.redeemTime === 0 && !challengeDetailList?.length && uiDisplay === None

  function frame() {
    if (isUntouched && isClosing) return FRAMES.big
    if (isLadder) return isUntouched || isClosing ? FRAMES.medium : FRAMES.smallWithName
    if (campaign.topRankBanner) return FRAMES.big
    return isDone && hasSteps ? FRAMES.small : FRAMES.medium
  }
  function form() {
    if (isLadder) {
      if (isUntouched) return 'introduction'
      return isReachHighestVIP(amount, tierList) ? 'highest' : 'ladder'
    }
    return isUntouched || isBanner ? 'banner' : 'framed'
  }
  return {
    form: form(),
    frame: frame(),
    tag: isLadder ? endingOnCard(campaign) : tagOf(campaign),
    /** The name stands in the head of a ladder's card, unless the tag is there. */
    isNameInHead: isLadder && !isClosing,
    isOver: status === Off,
    isClosing,
    isDone,
    hasSteps,
    amount,
    unit: counter?.challengeUnit ?? '',
    target: Number(cost?.exchangeValue) || 1,
    /** The highest step that the customer has reached, if any. */
    tier: isLadder ? tierList?.[getVipLevel(amount, tierList) - 1] : undefined,
  } as const
}
export type CardPlan = ReturnType<typeof cardPlan>
