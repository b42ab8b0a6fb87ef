import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { CampaignRankingList } from '../parts/CampaignRankingList'
import { useRanking } from '../parts/useRanking'
import { resetGetTopRankingUser } from '../requests/campaigns'

/** The ranking of one campaign, on a screen of its own. */
export function CampaignRanking({ navigation, route }: ScreenProps<'CampaignRanking'>) {
  const dispatch = useAppDispatch()
  const ranking = useRanking(Number(route.params.campaignId), {
    reset: () => void dispatch(resetGetTopRankingUser()),
  })
  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={ranking.isReady ? ranking.own.data?.campaignName : ''}
      separate={false}
      onPressBack={() => navigation.goBack()}
      isError={!ranking.hasId}
      actionRetry={() => navigation.goBack()}
    >
      <CampaignRankingList ranking={ranking} />
    </WrapperContainerBase>
  )
}
