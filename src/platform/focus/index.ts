import { AccessibilityInfo } from 'react-native'
import type { Focus } from './types'

export const focus: Focus = {
  enter: (dialog) => {
    if (dialog) AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus')
    // Phones return to where the screen reader was by themselves.
    return () => {}
  },
  // Phones begin a new screen at its top by themselves.
  arrive: () => () => {},
  leave: () => () => {},
  bar: () => {},
  followKeys: () => () => {},
}
