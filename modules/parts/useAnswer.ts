import { useCallback, useEffect, useRef, useState } from 'react'
import { reasonOf } from './reasonOf'

/** Empty without a text for customers: the app's own components then have one. */
const readableOf = (failure: unknown) => reasonOf(failure, '')

type Failure = { code?: number }
type Answer<Data> = { data?: Data; failure?: Failure; isLoading: boolean }

/**
 * Loads what a screen shows, when it opens. `state` tells the app's containers what to show; what was loaded before
 * stays in sight while it loads again. An answer that a newer one has overtaken is dropped.
 */
export function useAnswer<Data>(ask: () => Promise<Data>) {
  const [{ data, failure, isLoading }, setAnswer] = useState<Answer<Data>>({ isLoading: true })
  const latest = useRef({ ask, count: 0 })
  latest.current.ask = ask

  const load = useCallback(async (): Promise<{ error?: { errorReason: string } }> => {
    latest.current.count += 1
    const { count } = latest.current
    const take = (answer: Partial<Answer<Data>>) => {
      if (count === latest.current.count) setAnswer((last) => ({ ...last, ...answer, isLoading: false }))
    }
    setAnswer((last) => ({ ...last, isLoading: true }))
    try {
      take({ data: await latest.current.ask(), failure: undefined })
      return {}
    } catch (failure) {
      take({ failure: Object(failure) })
      return { error: { errorReason: readableOf(failure) } }
    }
  }, [])
  useEffect(() => void load(), [load])

  const state = {
    isLoading: isLoading && data === undefined,
    isError: failure !== undefined && data === undefined,
    errorCode: failure?.code,
    messageError: readableOf(failure),
    actionRetry: load,
  }
  return { data, state, load }
}
