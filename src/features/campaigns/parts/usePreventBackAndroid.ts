// Downloaded feature modules know what follows by name. Keep it, though nothing in the app uses it.

import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffectEvent } from 'react'
import { noteKeyTaken } from '@/foundation/overlays/layers'
import { backKey } from '@/platform/backKey'

/** Keeps the back key from the screen while something lies over it, such as a panel that the key should close. */
export function usePreventBackAndroid(isActive: boolean, onBack?: () => void): void {
  const press = useEffectEvent(() => {
    onBack?.()
    return true
  })
  useFocusEffect(
    useCallback(() => {
      if (!isActive) return
      const release = backKey.subscribe(() => press())
      noteKeyTaken()
      return release
    }, [isActive]),
  )
}
