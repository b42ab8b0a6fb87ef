import { useWatched } from '@/features/request/useWatched'
import { useWhenBackOnline } from '@/foundation/utils/useOnline'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import type { Banner } from '../state/homeEvents'

/** The key is the query's root field. */
type Answer<Item> = Record<string, { bannerResponses?: Item[] | null } | null | undefined>

const NONE: never[] = []

/** The banners are kept on the phone. `variables` have to be the same object at each render. */
export function useBanners<Item extends Banner>(
  document: GraphqlDocument,
  variables?: Record<string, unknown>,
) {
  const { data, isLoading, hasFailed, refetch } = useWatched<Answer<Item>>(document, variables)
  // What still loads may just be failing.
  useWhenBackOnline(isLoading || hasFailed ? refetch : undefined)
  const banners = Object.values(data ?? {})[0]?.bannerResponses ?? NONE
  return { banners, isLoading, refetch }
}
