import type { NativeSyntheticEvent } from 'react-native'

/** Tells screen readers that a button is chosen. Phones call that selected, browsers pressed. */
export const CHOSEN = { accessibilityState: { selected: true }, 'aria-pressed': true }

type KeyEvent = NativeSyntheticEvent<{ key: string }>

/** For a card that is held to choose it, so that it can be deleted. Keyboards can't hold: their key "Delete" does it. */
export const choosable = (choose: () => void): object => ({
  onLongPress: choose,
  'aria-keyshortcuts': 'Delete',
  onKeyUp: ({ nativeEvent: { key } }: KeyEvent) => {
    // Macs call it Backspace.
    if (key === 'Delete' || key === 'Backspace') choose()
  },
})
