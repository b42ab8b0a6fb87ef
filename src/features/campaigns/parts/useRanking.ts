import { useRef } from 'react'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { getTopRankingUser, getUserRanking } from '../requests/campaigns'
import { useOwnSlots } from './useOwnSlots'

type RankingOptions = { isWanted?: boolean; reset?: () => void }

/** The ranking of a campaign, page by page, and the customer's place in it. Without an id there is nothing to ask. */
export function useRanking(campaignId: number, { isWanted = true, reset }: RankingOptions = {}) {
  const dispatch = useAppDispatch()
  const top = useAppSelector((state) => state.challengeCampaignReducer.getTopRankingUserData)
  const own = useAppSelector((state) => state.challengeCampaignReducer.getUserRankingData)
  const hasId = Number.isFinite(campaignId)
  const standing = useRef<Promise<unknown>>(undefined)

  const loadPage = (isLoadMore: boolean) =>
    dispatch(getTopRankingUser({ inputRequest: { campaignId }, isLoadMore }))
  const loadFirstPage = () => loadPage(false)
  function load() {
    if (!hasId) return undefined
    standing.current = dispatch(getUserRanking(campaignId))
    return loadFirstPage()
  }
  async function loadMore() {
    await standing.current
    return ownsNow() ? loadPage(true) : undefined
  }
  const { isOwner, ownsNow } = useOwnSlots('ranking', { campaignId, isWanted, load, reset })

  const { pageIndex = 0, totalPages = 1 } = top.data ?? {}
  return {
    top,
    own,
    /** False while the store holds the ranking of another campaign. */
    isReady: isOwner,
    hasId,
    load,
    loadFirstPage,
    loadMore: pageIndex < totalPages ? loadMore : undefined,
  }
}
export type Ranking = ReturnType<typeof useRanking>
