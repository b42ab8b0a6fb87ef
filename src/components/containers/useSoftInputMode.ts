import { useEffect } from 'react'
import { keyboard } from '@/platform/keyboard'
import { followFocus, type ScreenNavigation } from './navigation'

/** While the screen has focus Android's window shrinks for the keyboard; elsewhere it moves up. */
export function useSoftInputMode(navigation: ScreenNavigation): void {
  useEffect(() => {
    const pan = () => keyboard.setSoftInputMode('pan')
    return followFocus(navigation, {
      onFocus: () => keyboard.setSoftInputMode('resize'),
      onBlur: pan,
      onRemove: pan,
    })
  }, [navigation])
}
