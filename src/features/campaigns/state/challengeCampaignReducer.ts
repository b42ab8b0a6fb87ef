import { requestSlot } from '../../requestSlot'

const atRest = requestSlot<unknown>(null)

export const challengeCampaignState = {
  getListCampaignParticipantAppData: atRest,
  getUserRankingData: atRest,
  getTopRankingUserData: { ...atRest, loadingMore: false },
  getInfoCampaignDetailData: atRest,
  getRedeemForCampaignDetailData: atRest,
  getReceivedGiftForCampaignDetailData: atRest,
  getChallengeForCampaignDetailData: atRest,
  getListCampaignPromoteData: atRest,
  /** The stores of a campaign. `isError` stays unset until there is an answer. */
  mapDodu: {
    isLoading: false,
    data: {
      isError: undefined as boolean | undefined,
      messageDetail: '',
      listDistanceStoreRes: [] as unknown[],
    },
  },
}

export function challengeCampaignReducer(state = challengeCampaignState) {
  return state
}
