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
      // A sign-out removes the screen without a "blur" event. After one, the next screen has set its own mode.
      if (mode === 'resize') pan()
    }
  }, [navigation])
}
