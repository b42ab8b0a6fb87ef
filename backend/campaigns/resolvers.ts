import { care, type PageRequest, pageOf } from '../answers'
import { DAY } from '../dates'
import type { Feature } from '../feature'
import { memory } from '../memory'
import { campaignAttributes, RACE, redeem, seedCampaigns, seedRanking } from '../seed/campaigns'
import type { Customer } from '../world'

const campaignsOf = memory(({ since }: Customer) => seedCampaigns(since))
/** When the customer exchanged steps for the gift. */
const exchangesOf = memory((_: Customer): number[] => [])

type DetailRequest = { inputRequest: { campaignID: number | string } }

const findCampaign = ({ inputRequest }: DetailRequest, customer: Customer) =>
  campaignsOf(customer).find(({ campaignId }) => campaignId === Number(inputRequest.campaignID))

const redeemFor = (customer: Customer) => ({ ...redeem, redeemAmount: exchangesOf(customer).length })

export const campaigns: Feature = {
  customers: {
    getListNewCampaignParticipant: (_: unknown, { customer }) =>
      care({ listCampaignParticipantNewResponse: campaignsOf(customer) }),
    getListCampaignPromote: (_: unknown, { customer }) =>
      care({ listCampaignParticipantNewResponse: campaignsOf(customer).slice(1) }),
    getInfoCampaignDetail: (args: DetailRequest, { customer }) => {
      const campaign = findCampaign(args, customer)
      if (!campaign) return care({ isError: true, message: 'Chương trình không tồn tại.' })
      return care({
        campaignDetailInfoRes: {
          ...campaign,
          campaignAttributeList: campaignAttributes(campaign.campaignId),
        },
      })
    },
    getRedeemForCampaignDetail: (args: DetailRequest, { customer }) =>
      care({
        listCampaignRedeemDetailResponse: findCampaign(args, customer)?.redeemList.length
          ? [redeemFor(customer)]
          : [],
      }),
    getReceivedGiftForCampaignDetail: (args: DetailRequest, { customer }) =>
      care({
        listCampaignReceivedGiftDetailResponse: findCampaign(args, customer)?.redeemList.length
          ? exchangesOf(customer).map((time) => ({
              redeemCode: redeem.redeemCode,
              redeemDate: time,
              receivedGift: [
                {
                  benefitCode: 'TUI',
                  benefitType: 'PRODUCT',
                  expiredDate: String(time + 14 * DAY),
                  isShowDetailButton: true,
                  checkProductAvailable: ['202608'],
                },
              ],
            }))
          : [],
      }),
    getChallengeForCampaignDetail: (args: DetailRequest, { customer }) => {
      const campaign = findCampaign(args, customer)
      return care({
        challengeForCampaignDetailRes: campaign && {
          ...campaign,
          challengeList: [{ challengeCode: 'ORDERS', challengeDetailList: campaign.challengeDetailList }],
        },
      })
    },
    /** Five steps buy the gift, twice at most. */
    createRedeemTransactionManual: (_: unknown, { world, customer }) => {
      const [counter] = campaignsOf(customer)[0].challengeDetailList
      const cost = redeem.redeemChallengeResList[0].exchangeValue
      if (counter.challengeCurrent < cost || exchangesOf(customer).length >= redeem.totalCustomer)
        return care({ isError: true, message: 'Bạn chưa đủ điều kiện đổi quà.' })
      counter.challengeCurrent -= cost
      exchangesOf(customer).push(world.now())
      return care()
    },
    getUserRankingParticipantApp: (_: unknown, { customer }) => {
      const campaign = campaignsOf(customer).find(({ campaignId }) => campaignId === RACE)
      return care({
        campaignUserRanking: {
          campaignName: campaign?.campaignName,
          rankNumber: 16,
          earnedValue: campaign?.challengeDetailList[0].challengeCurrent,
          updateDate: customer.since,
          status: 'PROCESSING',
          topRankBanner: campaign?.topRankBanner,
          giftReceivedList: [],
        },
      })
    },
    getTopRankingUserParticipantApp: ({ inputRequest }: { inputRequest: PageRequest }, { customer }) => {
      const ranking = seedRanking(customer.since)
      return care({
        campaignTopRankingUserResponse: {
          ...inputRequest,
          totalSize: ranking.length,
          totalPages: Math.ceil(ranking.length / Number(inputRequest.pageSize)),
          status: 'PROCESSING',
          topRankNumber: 10,
          lstResponse: pageOf(ranking, inputRequest),
        },
      })
    },
  },
}
