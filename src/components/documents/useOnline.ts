import { useCallback, useEffect, useState } from 'react'
import { reachability } from '@/platform/reachability'
import type { ReachabilityState } from '@/platform/reachability/types'

/** Whether the phone has a connection; `initial` holds until it says so. `check` asks it anew. */
export function useOnline(initial: boolean): { isOnline: boolean; check: () => void } {
  const [isOnline, setOnline] = useState(initial)

  const take = useCallback(({ isConnected }: ReachabilityState) => {
    if (isConnected !== null) setOnline(isConnected)
  }, [])
  useEffect(() => reachability.subscribe(take), [take])

  const check = useCallback(() => {
    reachability
      .fetch()
      .then(take)
      .catch(() => {})
  }, [take])
  return { isOnline, check }
}
