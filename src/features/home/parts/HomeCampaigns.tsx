import { HomeChallenges } from '@/features/campaigns/shared/HomeChallenges'
import { useAppSelector } from '@/features/store'

/** First the campaigns that are promoted, then the customer's others. */
export function HomeCampaigns() {
  const promoted = useAppSelector((state) => state.challengeCampaignReducer.getListCampaignPromoteData)
  const others = useAppSelector((state) => state.challengeCampaignReducer.getListCampaignParticipantAppData)
  return (
    <>
      <HomeChallenges challengeCampaignData={promoted} />
      {promoted.fetching ? null : (
        <HomeChallenges challengeCampaignData={others} ignoreTop listCampaignIgnore={promoted.data} />
      )}
    </>
  )
}
