import { useEffect, useEffectEvent, useState } from 'react'
import { permission } from '@/device/permission'
import { appState } from '@/platform/appState'
import { permissions } from '@/platform/permissions'

type Answer = {
  /** A status, or the failure of the check; nothing while the customer is being asked. */
  result: unknown
  isGranted: boolean
  isRefused: boolean
}

const GRANTED = 'granted'

/** While the camera is missing, tells when the customer comes back from the phone's settings and has allowed it there. */
export function useAllowedInSettings(isMissing: boolean, onAllowed: () => void): void {
  const allow = useEffectEvent(onAllowed)
  useEffect(() => {
    if (!isMissing) return
    return appState.subscribe((state) => {
      if (state !== 'active') return
      permissions.check('camera').then(
        (status) => status === GRANTED && allow(),
        () => {},
      )
    })
  }, [isMissing])
}

/** Asks once, and looks again when the customer comes back from the settings. */
export function useCameraPermission(): Answer {
  const [result, setResult] = useState<unknown>()

  useEffect(() => {
    let isMounted = true
    const keep = (answer: unknown) => {
      if (isMounted) setResult(answer)
    }
    permission.checkPerCamera().then(keep, keep)
    return () => {
      isMounted = false
    }
  }, [])

  useAllowedInSettings(result !== undefined && result !== GRANTED, () => setResult(GRANTED))

  return { result, isGranted: result === GRANTED, isRefused: result === 'denied' || result === 'blocked' }
}
