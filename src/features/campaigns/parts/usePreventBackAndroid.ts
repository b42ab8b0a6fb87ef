// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'

/** Keeps the back key from the screen while something lies over it, such as a panel that the key should close. */
export function usePreventBackAndroid(isActive: boolean, onBack?: () => void): void {
  const navigation = useContext(NavigationContext)
  useFocusedBackKey(isActive ? navigation : undefined, () => {
    onBack?.()
    return true
  })
}
