import { useEffect, useRef, useState } from 'react'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'

/** The first press of the back key on the home tab does nothing, the second asks whether to leave the app. */
export function useExitWarning(navigation: ScreenNavigation, isFocused: boolean) {
  const [isAsking, setAsking] = useState(false)
  const isSecond = useRef(false)
  useEffect(() => {
    if (isFocused) isSecond.current = false
  }, [isFocused])
  useFocusedBackKey(navigation, () => {
    if (isSecond.current) setAsking(true)
    isSecond.current = !isSecond.current
    return true
  })
  return { isLeaving: isAsking, stay: () => setAsking(false) }
}

export type ExitWarning = ReturnType<typeof useExitWarning>
