import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef } from 'react'
import { noteKeyTaken, useIsCovered } from '@/foundation/overlays/layers'
import { backKey } from '@/platform/backKey'
import { followFocus, type ScreenNavigation } from './navigation'

/** Keeps the back key while the screen has focus. `onBack` answers true when it has taken the press. */
export function useFocusedBackKey(
  navigation: ScreenNavigation | null | undefined,
  onBack: () => unknown,
): void {
  const isCovered = useIsCovered()
  const latest = useRef(onBack)
  useEffect(() => {
    latest.current = onBack
  })

  useEffect(() => {
    if (!navigation) return
    let release: (() => void) | undefined
    const hold = () => {
      if (release) return
      // A notice may have opened this screen below a dialog, which then closes first.
      release = backKey.subscribe(() => !isCovered() && latest.current() === true)
      noteKeyTaken()
    }
    const letGo = () => {
      release?.()
      release = undefined
    }
    const unfollow = followFocus(navigation, { onFocus: hold, onBlur: letGo })
    return () => {
      unfollow()
      letGo()
    }
  }, [navigation, isCovered])
}

/** For a screen that always takes the key: `onPressBack` when it is given, else one screen back. */
export function useBackOrPressBack(
  navigation: ScreenNavigation | null | undefined,
  onPressBack?: (() => unknown) | null,
): void {
  useFocusedBackKey(navigation, () => {
    if (onPressBack) onPressBack()
    else navigation?.goBack()
    return true
  })
}

/** For modals over all screens, which have no navigation: their content counts as focused while it is mounted. */
const ALWAYS_FOCUSED: ScreenNavigation = {
  addListener: () => () => {},
  goBack: () => {},
  isFocused: () => true,
}

/**
 * Lets a handler of the screen that it is drawn in take the back key. `onBack` answers true when it has taken the
 * press.
 */
export function BackKeyBinding({ onBack }: { onBack?: (() => unknown) | null }) {
  const navigation = useContext(NavigationContext) ?? ALWAYS_FOCUSED
  useFocusedBackKey(navigation, () => onBack?.())
  return null
}
