import { useEffect } from 'react'
import { useAppState } from '@/foundation/utils/useAppState'
import { stopMetric } from '@/krv-sdk/metric/recorder'
import { reachability } from '@/platform/reachability'
import { updates } from '@/platform/updates'
import { isFirstRun } from './firstRun'
import { followStoredCustomer } from './followStoredCustomer'
import { initApp } from './initApp'
import { createNetworkHandler } from './network'

/** The first draw goes before. */
const STARTS_AFTER = 10

/** What the app does from its first draw on. It stands last in the root, and draws nothing. */
export function StartUp() {
  useAppState(isFirstRun)
  useEffect(followStoredCustomer, [])

  useEffect(() => {
    updates.notifyAppReady()

    let isMounted = true
    let unwatchNetwork: (() => void) | undefined
    const timer = setTimeout(() => {
      void initApp(() => {
        if (isMounted) unwatchNetwork = reachability.subscribe(createNetworkHandler())
      })
    }, STARTS_AFTER)

    return () => {
      isMounted = false
      clearTimeout(timer)
      unwatchNetwork?.()
      stopMetric()
    }
  }, [])

  return null
}
