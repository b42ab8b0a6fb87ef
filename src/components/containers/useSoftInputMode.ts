import { useEffect } from 'react'
import { keyboard } from '@/platform/keyboard'
import { followFocus, type ScreenNavigation } from './navigation'

/** While the screen has focus Android's window shrinks for the keyboard; elsewhere it moves up. */
export function useSoftInputMode(navigation: ScreenNavigation): void {
  useEffect(() => {
    let isShrinking = false
    const shrink = () => {
      isShrinking = true
      keyboard.setSoftInputMode('resize')
    }
    const pan = () => {
      isShrinking = false
      keyboard.setSoftInputMode('pan')
    }
    const unfollow = followFocus(navigation, { onFocus: shrink, onBlur: pan, onRemove: pan })
    return () => {
      unfollow()
      // Signing out takes the screen away without telling it. The next screen may have its own mode by now.
      if (isShrinking) pan()
    }
  }, [navigation])
}
