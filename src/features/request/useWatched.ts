import { useCallback, useEffect, useRef, useState } from 'react'
import type { GraphqlDocument } from '@/network/graphql/documentTypes'
import { loadClient } from '@/network/graphqlBase'

type Watched<Answer> = {
  data?: Answer
  /** The server has still to answer. `data` may be there already, from an earlier time. */
  isLoading: boolean
  hasFailed: boolean
}

/**
 * A query whose answer is kept on the phone: the last one is there at once, and is replaced when the server has
 * answered. After a failure the old answer stays. `variables` have to be the same object at each render, or the query
 * begins anew. `WATCHED_FIELDS` lists the queries whose answers are kept.
 */
export function useWatched<Answer>(document: GraphqlDocument, variables?: Record<string, unknown>) {
  const [state, setState] = useState<Watched<Answer>>({ isLoading: true, hasFailed: false })
  const query = useRef<{ refetch(): Promise<unknown> }>(undefined)

  useEffect(() => {
    let isMounted = true
    let stop = () => {}
    async function watch() {
      const { client, parsedDocument } = await loadClient()
      if (!isMounted) return
      const watched = client.watchQuery({ query: parsedDocument(document), variables })
      query.current = watched
      const subscription = watched.subscribe(({ data, loading, error }) =>
        setState((old) => ({
          data: (data as Answer | undefined) ?? old.data,
          isLoading: loading,
          hasFailed: !!error,
        })),
      )
      stop = () => subscription.unsubscribe()
    }
    watch().catch(() => {
      if (isMounted) setState(({ data }) => ({ data, isLoading: false, hasFailed: true }))
    })
    return () => {
      isMounted = false
      stop()
    }
  }, [document, variables])

  const refetch = useCallback(() => void query.current?.refetch().catch(() => {}), [])
  return { ...state, refetch }
}
