import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { coveredHeight } from '../keyboard/covered'
import type { KeyboardViews } from './types'

/**
 * Scrolls the field with the focus into sight, with its label above it. `below` is the room under it that should be
 * seen too: its frame only, or as much as fits.
 */
function showSurroundings(below: string): void {
  const field = document.activeElement
  if (coveredHeight() === 0 || !(field instanceof HTMLElement)) return
  field.style.scrollMargin = `48px 0 ${below}`
  field.scrollIntoView({ block: 'nearest' })
}

/** In browsers the whole app ends above the keyboard, so these views have no room to make. */
export const keyboardViews: KeyboardViews = {
  KeyboardProvider: ({ children }) => children,
  KeyboardAvoidingView: ({ offset, ...view }) => <View {...view} />,
  // `keyboardDismissMode` is left out. React Native's browser version takes every scrolling for a drag, also the
  // browser's own to the field: "on-drag" would close the keyboard at once.
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, keyboardDismissMode, ...view }) => {
    const below = fieldOffset === undefined ? '24px' : '100vh'
    useEffect(() => {
      const show = () => showSurroundings(below)
      window.visualViewport?.addEventListener('resize', show)
      return () => window.visualViewport?.removeEventListener('resize', show)
    }, [below])
    return <ScrollView {...view} />
  },
}
