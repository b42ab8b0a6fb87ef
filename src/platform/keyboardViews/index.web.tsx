import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { coveredHeight } from '../keyboard/covered'
import type { KeyboardViews } from './types'

/** Keeps the label and the frame of the field in sight, or also brings what stands below it as far as there is room. */
function showSurroundings(below: string): void {
  const field = document.activeElement
  if (coveredHeight() === 0 || !(field instanceof HTMLElement)) return
  field.style.scrollMargin = `48px 0 ${below}`
  field.scrollIntoView({ block: 'nearest' })
}

/** The whole app ends above a browser's keyboard, so these have no room to make. */
export const keyboardViews: KeyboardViews = {
  KeyboardProvider: ({ children }) => children,
  KeyboardAvoidingView: ({ offset, ...view }) => <View {...view} />,
  // For the library every scrolling is a drag, also the browser's own to the field: "on-drag" would close the keyboard.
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
