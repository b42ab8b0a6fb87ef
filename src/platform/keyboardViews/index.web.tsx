import { useEffect, useSyncExternalStore } from 'react'
import { ScrollView, View } from 'react-native'
import { coveredHeight } from '../keyboard/covered'
import type { KeyboardViews } from './types'

function subscribe(onChange: () => void): () => void {
  window.visualViewport?.addEventListener('resize', onChange)
  return () => window.visualViewport?.removeEventListener('resize', onChange)
}

/** Browsers bring the focused field into sight by themselves, but leave their keyboard over the buttons below it. */
const useCoveredHeight = () => useSyncExternalStore(subscribe, coveredHeight)

/** Keeps the label in sight, and brings as much of what stands below the field as there is room for. */
const SURROUNDINGS = '48px 0 100vh'

function showSurroundings(): void {
  const field = document.activeElement
  if (!(field instanceof HTMLElement)) return
  field.style.scrollMargin = SURROUNDINGS
  field.scrollIntoView({ block: 'nearest' })
}

export const keyboardViews: KeyboardViews = {
  KeyboardProvider: ({ children }) => children,
  KeyboardAvoidingView: ({ offset, ...view }) => {
    const paddingBottom = useCoveredHeight()
    return <View {...view} style={[view.style, paddingBottom > 0 && { paddingBottom }]} />
  },
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, ...view }) => {
    const marginBottom = useCoveredHeight()
    const hasButtonBelow = fieldOffset !== undefined
    useEffect(() => {
      if (marginBottom > 0 && hasButtonBelow) showSurroundings()
    }, [marginBottom, hasButtonBelow])
    return <ScrollView {...view} style={[view.style, marginBottom > 0 && { marginBottom }]} />
  },
}
