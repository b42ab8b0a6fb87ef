/** The challenge campaigns: a slot for each call, and the stores of a campaign. */
import { asRequest, carrying, change, event, phases, sliceReducer, typesOf } from '@/features/request/events'
import { requestSlot } from '@/features/request/requestSlot'
import type * as Records from './records'

type Participants = Records.CampaignParticipant[]
/** The data is undefined after an empty answer, which counts as a success. */
const slotOf = <Data>() => requestSlot<Data | null | undefined>(null)

export const challengeCampaignState = {
  getListCampaignParticipantAppData: slotOf<Participants>(),
  getUserRankingData: slotOf<Records.CampaignUserRanking>(),
  getTopRankingUserData: { ...slotOf<Records.CampaignTopRankingPage>(), loadingMore: false },
  getInfoCampaignDetailData: slotOf<Records.CampaignDetailInfo>(),
  getRedeemForCampaignDetailData: slotOf<Records.CampaignRedeem[]>(),
  getReceivedGiftForCampaignDetailData: slotOf<Records.CampaignReceivedGift[]>(),
  getChallengeForCampaignDetailData: slotOf<Records.CampaignChallengeProgress>(),
  getListCampaignPromoteData: slotOf<Participants>(),
  mapDodu: {
    isLoading: false,
    data: { isError: undefined, messageDetail: '', listDistanceStoreRes: [] } as Records.CampaignStores,
  },
}

export const participants = phases('GET_LIST_CAMPAIGN_PARTICIPANT_APP', carrying<Participants>)
export const userRanking = phases('GET_USER_RANKING', carrying<Records.CampaignUserRanking>)
export const topRanking = {
  ...phases('GET_TOP_RANKING_USER', carrying<Records.CampaignTopRankingPage | undefined>),
  start: event('START_GET_TOP_RANKING_USER', (isLoadMore?: boolean) => ({ isLoadMore: !!isLoadMore })),
}
export const info = phases('GET_INFO_CAMPAIGN_DETAIL', carrying<Records.CampaignDetailInfo | undefined>)
export const redeems = phases(
  'GET_REDEEM_FOR_CAMPAIGN_DETAIL',
  carrying<Records.CampaignRedeem[] | undefined>,
)
export const receivedGifts = phases(
  'GET_RECEIVED_GIFT_FOR_CAMPAIGN_DETAIL',
  carrying<Records.CampaignReceivedGift[] | undefined>,
)
export const challenge = phases(
  'GET_CHALLENGE_FOR_CAMPAIGN_DETAIL',
  carrying<Records.CampaignChallengeProgress | undefined>,
)
export const promoted = phases('GET_LIST_CAMPAIGN_PROMOTE', carrying<Participants | undefined>)
export const stores = {
  start: event('GET_PLR_DODU_STORES'),
  store: event('STORE_PLR_DODU_STORES', carrying<Records.CampaignStores>),
}

export const actionChallengeCampaign = typesOf(
  participants,
  userRanking,
  topRanking,
  info,
  redeems,
  receivedGifts,
  challenge,
  promoted,
  stores,
)

export const challengeCampaignReducer = sliceReducer(challengeCampaignState, (on, slot) => {
  slot((state) => state.getListCampaignParticipantAppData).follows(participants, asRequest)
  slot((state) => state.getUserRankingData).follows(userRanking, asRequest)
  slot((state) => state.getInfoCampaignDetailData).follows(info, asRequest)
  slot((state) => state.getRedeemForCampaignDetailData).follows(redeems, asRequest)
  slot((state) => state.getReceivedGiftForCampaignDetailData).follows(receivedGifts, asRequest)
  slot((state) => state.getChallengeForCampaignDetailData).follows(challenge, asRequest)
  slot((state) => state.getListCampaignPromoteData).follows(promoted, asRequest)
  slot((state) => state.getTopRankingUserData).follows(topRanking, {
    start: (it, { isLoadMore }) => {
      asRequest.start(it)
      // Feature modules may leave it out.
      it.loadingMore = !!isLoadMore
    },
    succeed: (it, action) => {
      asRequest.succeed(it, action)
      it.loadingMore = false
    },
    fail: (it, action) => {
      asRequest.fail(it, action)
      it.loadingMore = false
    },
  })
  on(stores.start, ({ mapDodu }) => change(mapDodu, { isLoading: true }))
  on(stores.store, (state, { data }) => change(state, { mapDodu: { isLoading: false, data } }))
})
