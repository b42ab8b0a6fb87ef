import { useEffect } from 'react'
import { keyboard } from '@/platform/keyboard'
import { followFocus, type ScreenNavigation } from './navigation'

/** While the screen has focus Android's window shrinks for the keyboard; elsewhere it moves up. */
export function useSoftInputMode(navigation: ScreenNavigation): void {
  useEffect(() => {
    let mode: 'resize' | 'pan' = 'pan'
    const set = (next: typeof mode) => () => {
      mode = next
      keyboard.setSoftInputMode(next)
    }
    const pan = set('pan')
    const unfollow = followFocus(navigation, { onFocus: set('resize'), onBlur: pan, onRemove: pan })
    return () => {
      unfollow()
      // Signing out takes the screen away without telling it. The next screen may have its own mode by now.
      if (mode === 'resize') pan()
    }
  }, [navigation])
}
