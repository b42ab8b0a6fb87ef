import { NavigationContext } from '@react-navigation/native'
import { useContext } from 'react'
import { useFocusedBackKey } from '@/components/containers/useFocusedBackKey'

/** While something lies over the screen, the back key closes that. What opened last is asked first. */
export function usePreventBackAndroid(isActive: boolean, onBack?: () => void): void {
  const navigation = useContext(NavigationContext)
  useFocusedBackKey(isActive ? navigation : null, () => {
    onBack?.()
    return true
  })
}
