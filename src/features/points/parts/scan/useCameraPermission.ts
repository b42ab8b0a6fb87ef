import { useEffect, useState } from 'react'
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

  useEffect(() => {
    if (result === undefined || result === GRANTED) return
    return appState.subscribe((state) => {
      if (state !== 'active') return
      permissions.check('camera').then(
        (status) => status === GRANTED && setResult(status),
        () => {},
      )
    })
  }, [result])

  return { result, isGranted: result === GRANTED, isRefused: result === 'denied' || result === 'blocked' }
}
