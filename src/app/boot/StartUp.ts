import { useEffect } from 'react'
import { useAppState } from '@/foundation/utils/useAppState'
import { stopMetric } from '@/krv-sdk/metric/recorder'
import { reachability } from '@/platform/reachability'
import { updates } from '@/platform/updates'
import { isFirstRun } from './firstRun'
import { followStoredCustomer } from './followStoredCustomer'
import { initApp } from './initApp'
import { createNetworkHandler } from './network'

/** In ms. By then the first screen has been drawn. */
const STARTS_AFTER = 10

/**
 * Imported only here, so that the start doesn't wait for this code. If it can't be loaded, the next return to the app
 * tries again.
 */
async function comeBack(): Promise<void> {
  const { handleAppBackgroundToActive } = await import('./comeBack')
  await handleAppBackgroundToActive()
}

/**
 * What the app does once it has been drawn. It draws nothing itself, and is the last component of the root, so that its
 * effects run after all others.
 */
export function StartUp() {
  const states = useAppState(isFirstRun)
  useEffect(followStoredCustomer, [])

  useEffect(() => {
    if (states.length > 1 && states.at(-1) === 'active') comeBack().catch(() => {})
  }, [states])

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
