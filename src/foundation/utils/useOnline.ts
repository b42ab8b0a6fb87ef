import { useCallback, useEffect, useRef, useState } from 'react'
import { reachability } from '@/platform/reachability'
import type { ReachabilityState } from '@/platform/reachability/types'

type Online = { isOnline: boolean; check: () => void }

/**
 * Whether the phone has a connection; `initial` counts until the phone has said so. `check` asks it again. With
 * `waitsForCheck` a connection that comes back counts only once `check` has found it.
 */
export function useOnline(initial: boolean, waitsForCheck = false): Online {
  const [isOnline, setOnline] = useState(initial)

  const take = useCallback(({ isConnected }: ReachabilityState) => {
    if (isConnected !== null) setOnline(isConnected)
  }, [])
  useEffect(
    () =>
      reachability.subscribe((state) => {
        if (!waitsForCheck || state.isConnected === false) take(state)
      }),
    [take, waitsForCheck],
  )

  const check = useCallback(() => {
    reachability
      .fetch()
      .then(take)
      .catch(() => {})
  }, [take])
  return { isOnline, check }
}

/** Calls `act` as soon as a connection that was gone is back. */
export function useWhenBackOnline(act?: () => unknown): void {
  const latest = useRef(act)
  useEffect(() => {
    latest.current = act
  })
  useEffect(() => {
    let wasGone = false
    return reachability.subscribe(({ isConnected }) => {
      if (isConnected === null) return
      if (isConnected && wasGone) latest.current?.()
      wasGone = !isConnected
    })
  }, [])
}
