import { care, type PageRequest, pageOf } from '../answers'
import { DAY } from '../dates'
import type { CustomerCall, Feature } from '../feature'
import { logosOf, type Redeem, seedPrizes } from '../seed/campaigns'
import type { World } from '../world'
import {
  campaignsOf,
  exchange,
  isByHand,
  leftOf,
  levelOf,
  madeOf,
  type Participation,
  rankingOf,
} from './progress'

const idOf = ({ campaignId }: Participation, place: number) => campaignId * 10 + place

const countersOf = (campaign: Participation) =>
  campaign.counters.map(({ unit, amount }, place) => ({
    challengeDetailId: idOf(campaign, place),
    challengeValue: campaign.redeems[0]?.costs[place] ?? 0,
    challengeCurrent: amount,
    challengeUnit: unit,
    extraTitle: '',
  }))

function showRedeem(world: World, campaign: Participation, redeem: Redeem) {
  const left = leftOf(world, redeem)
  const costs = redeem.costs.flatMap((exchangeValue, place) => {
    const { unit, amount } = campaign.counters[place]
    const missing = Math.max(0, exchangeValue - amount)
    const cost = {
      challengeDetailId: idOf(campaign, place),
      challengeTitle: campaign.campaignName,
      exchangeValue,
      challengeUnit: unit,
      extraTitle: missing ? `mua thêm ${missing} ${unit} để nhận quà` : 'đã tích đủ để nhận quà',
    }
    return exchangeValue ? [cost] : []
  })
  return {
    redeemId: redeem.redeemId,
    redeemName: redeem.redeemName,
    redeemCode: redeem.redeemCode,
    totalQuantity: redeem.stock,
    remainingAmount: left,
    redeemLogo: redeem.logo,
    redeemImage: redeem.image,
    redeemAmount: madeOf(campaign, redeem),
    totalCustomer: redeem.limit,
    redeemBenefitList: redeem.benefits.map(({ name, image, quantity }) => ({
      benefitName: name,
      benefitCode: redeem.redeemCode,
      benefitLogo: image,
      quantity,
      remainingAmount: left,
      totalQuantity: redeem.stock,
    })),
    redeemChallengeResList: costs,
  }
}

/** What the lists and the head of a campaign's page share. */
function headOf(campaign: Participation, since: number) {
  const { campaignId, campaignName, status, redeems } = campaign
  const isUsedUp = redeems.every((redeem) => redeem.limit !== -1 && madeOf(campaign, redeem) >= redeem.limit)
  return {
    campaignId,
    campaignName,
    status,
    userStatus: redeems.length > 0 && isUsedUp ? 'DONE' : 'PROCESS',
    endDate: since + campaign.endsIn * DAY,
  }
}

const ladderOf = (campaign: Participation) => ({
  tierList: campaign.tiers,
  tierCurrent: campaign.tiers.length
    ? {
        currentTierLevel: levelOf(campaign),
        valueNeeded: 0,
        percentOnNextTier: 0,
        challengeDetailId: String(idOf(campaign, 0)),
      }
    : null,
})

const listed = (world: World, since: number) => (campaign: Participation) => ({
  ...headOf(campaign, since),
  ...ladderOf(campaign),
  campaignLogo: logosOf(campaign).sign,
  campaignBanner: campaign.banner,
  uiDisplay: campaign.uiDisplay,
  topRankBanner: campaign.race ? campaign.banner : '',
  partner: campaign.brand.name,
  showRedeemQuantityLeft: campaign.showsStock,
  redeemList: campaign.redeems.map((redeem) => showRedeem(world, campaign, redeem)),
  challengeDetailList: countersOf(campaign),
})

const attribute = (attributeCode: string, attributeName: string, value: string, isShow: boolean) => ({
  attributeCode,
  attributeName,
  value,
  valueType: 'STRING',
  isShow,
  isConfig: false,
})

const attributesOf = (campaign: Participation) => [
  attribute('CAMPAIGN_LOGO_VER2', 'Logo', logosOf(campaign).round, false),
  ...Object.entries(campaign.attributes).map(([code, value]) => attribute(code, code, value, false)),
  ...Object.entries(campaign.texts).map(([title, text], place) =>
    attribute(`TEXT_${place}`, title, text, true),
  ),
]

/** Answers about one campaign of the customer. */
const about =
  <Args>(
    idIn: (args: Args) => number | string,
    answer: (campaign: Participation, call: CustomerCall, args: Args) => object,
  ) =>
  (args: Args, call: CustomerCall) => {
    const found = campaignsOf(call.customer).find(({ campaignId }) => campaignId === Number(idIn(args)))
    return found
      ? care({ ...answer(found, call, args) })
      : care({ isError: true, message: 'Chương trình không tồn tại.' })
  }

const detail = (answer: (campaign: Participation, call: CustomerCall) => object) =>
  about(
    ({ inputRequest }: { inputRequest: { campaignID: number | string } }) => inputRequest.campaignID,
    answer,
  )

type ExchangeRequest = { inputRequest: { campaignId: number; redeemId: number; quantityRedeem: number } }
type RankingRequest = { inputRequest: PageRequest & { campaignId: number } }

const refuse = (message: string) => ({ isError: true, message })

export const campaigns: Feature = {
  customers: {
    getListNewCampaignParticipant: (_: unknown, { world, customer }) =>
      care({
        listCampaignParticipantNewResponse: campaignsOf(customer).map(listed(world, customer.since)),
      }),
    getListCampaignPromote: (_: unknown, { world, customer }) =>
      care({
        listCampaignParticipantNewResponse: campaignsOf(customer)
          .filter(({ isPromoted }) => isPromoted)
          .map(listed(world, customer.since)),
      }),
    getInfoCampaignDetail: detail((campaign, { customer }) => ({
      campaignDetailInfoRes: {
        ...headOf(campaign, customer.since),
        campaignAttributeList: attributesOf(campaign),
      },
    })),
    getRedeemForCampaignDetail: detail((campaign, { world }) => ({
      listCampaignRedeemDetailResponse: campaign.redeems.map((redeem) => showRedeem(world, campaign, redeem)),
    })),
    getReceivedGiftForCampaignDetail: detail((campaign) => ({
      listCampaignReceivedGiftDetailResponse: campaign.exchanges.map(({ redeem, time }) => ({
        redeemCode: redeem.redeemCode,
        redeemDate: time,
        receivedGift: redeem.benefits.map((_, place) => ({
          benefitCode: redeem.redeemCode,
          benefitType: 'PRODUCT',
          expiredDate: String(time + 30 * DAY),
          isShowDetailButton: true,
          checkProductAvailable: place === 0 ? ['202608'] : [],
        })),
      })),
    })),
    getChallengeForCampaignDetail: detail((campaign) => ({
      challengeForCampaignDetailRes: {
        ...ladderOf(campaign),
        uiDisplay: campaign.uiDisplay,
        challengeList: [{ challengeCode: 'MUA-HANG', challengeDetailList: countersOf(campaign) }],
      },
    })),
    createRedeemTransactionManual: about(
      ({ inputRequest }: ExchangeRequest) => inputRequest.campaignId,
      (campaign, { world, customer }, { inputRequest }) => {
        const redeem = campaign.redeems.find(({ redeemId }) => redeemId === Number(inputRequest.redeemId))
        if (!redeem || !isByHand(campaign)) return refuse('Phần quà này không đổi được.')
        if (inputRequest.quantityRedeem !== 1) return refuse('Mỗi lần chỉ đổi được một phần quà.')
        const reason = exchange(world, customer, campaign, redeem)
        return reason ? refuse(reason) : { message: `Bạn đã đổi thành công ${redeem.redeemName}.` }
      },
    ),
    getUserRankingParticipantApp: about(
      ({ campaignId }: { campaignId: number }) => campaignId,
      (campaign, { customer }) => {
        const { campaignName, race, counters } = campaign
        const place = rankingOf(customer, campaign).find(({ customerID }) => customerID === customer.id)
        const hasWon = !!race?.isOver && !!place && place.rankNumber <= race.winners
        return {
          campaignUserRanking: {
            campaignName,
            rankNumber: place?.rankNumber,
            earnedValue: counters[0]?.amount,
            updateDate: customer.since,
            status: race?.isOver ? 'FINAL' : 'PROCESSING',
            topRankBanner: race ? campaign.banner : '',
            giftReceivedList: hasWon ? seedPrizes(customer.since) : [],
          },
        }
      },
    ),
    getTopRankingUserParticipantApp: about(
      ({ inputRequest }: RankingRequest) => inputRequest.campaignId,
      (campaign, { customer }, { inputRequest }) => {
        const ranking = rankingOf(customer, campaign)
        return {
          campaignTopRankingUserResponse: {
            ...inputRequest,
            totalSize: ranking.length,
            totalPages: Math.ceil(ranking.length / Number(inputRequest.pageSize)),
            status: campaign.race?.isOver ? 'FINAL' : 'PROCESSING',
            topRankNumber: campaign.race?.winners ?? 0,
            lstResponse: pageOf(ranking, inputRequest),
          },
        }
      },
    ),
  },
}
