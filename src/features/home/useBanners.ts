import { useCallback, useEffect, useRef, useState } from 'react'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import { loadClient } from '@/network/graphqlBase'
import type { Banner } from './state/homeEvents'

/** By the query's root field. */
type Answer<Item> = Record<string, { bannerResponses?: Item[] | null } | null | undefined>

/**
 * Banners stay on the phone: the last ones are there at once, and are replaced when the server has answered. A failed
 * query leaves them as they are. `variables` have to be the same record at each draw.
 */
export function useBanners<Item extends Banner>(
  document: GraphqlDocument,
  variables?: Record<string, unknown>,
) {
  const [state, setState] = useState({ banners: [] as Item[], isLoading: true })
  const query = useRef<{ refetch(): Promise<unknown> }>(undefined)

  useEffect(() => {
    let isMounted = true
    let stop = () => {}
    async function watch() {
      const { client, parsedDocument } = await loadClient()
      if (!isMounted) return
      const watched = client.watchQuery<Answer<Item>>({ query: parsedDocument(document), variables })
      query.current = watched
      const subscription = watched.subscribe(({ data, loading }) => {
        const found = data && (Object.values(data)[0]?.bannerResponses ?? [])
        setState(({ banners }) => ({ banners: (found as Item[]) ?? banners, isLoading: loading }))
      })
      stop = () => subscription.unsubscribe()
    }
    watch().catch(() => {
      if (isMounted) setState((old) => ({ ...old, isLoading: false }))
    })
    return () => {
      isMounted = false
      stop()
    }
  }, [document, variables])

  const refetch = useCallback(() => void query.current?.refetch().catch(() => {}), [])
  return { ...state, refetch }
}
