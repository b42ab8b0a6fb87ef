import { useEffect, useRef, useState } from 'react'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'
import { appState } from '@/platform/appState'
import type { AppStateStatus } from '@/platform/appState/types'
import { deviceInfo } from '@/platform/deviceInfo'
import { permissions } from '@/platform/permissions'

/** Older Android versions and browsers don't ask at the start. */
function askForNotifications(): void {
  const asks = deviceInfo.os === 'ios' || (deviceInfo.os === 'android' && deviceInfo.apiLevel >= 33)
  if (asks) permissions.request('notifications').catch(() => {})
}

/**
 * The states that the app went through since the component appeared, the current one last. During the first start each
 * new state asks for the permission to show notifications. A component that appears only at the end of the first start
 * passes `isFirstRun`: it asks once, since a customer who refuses must not get the same question again.
 */
export function useAppState(isFirstRun = false): AppStateStatus[] {
  const [states, setStates] = useState(() => [appState.current()])
  const isQuestionLeft = useRef(isFirstRun)
  const current = states[states.length - 1]

  useEffect(
    () =>
      appState.subscribe((state) =>
        // Browsers tell it twice when a hidden window comes back.
        setStates((list) => (list.at(-1) === state ? list : [...list, state])),
      ),
    [],
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new state asks again
  useEffect(() => {
    if (isQuestionLeft.current || !getItem(CONST_STORAGE.ISFIRSTTIME)) askForNotifications()
    isQuestionLeft.current = false
  }, [current])

  return states
}
