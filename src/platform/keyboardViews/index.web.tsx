import { useSyncExternalStore } from 'react'
import { ScrollView, View } from 'react-native'
import { coveredHeight } from '../keyboard/covered'
import type { KeyboardViews } from './types'

function subscribe(onChange: () => void): () => void {
  window.visualViewport?.addEventListener('resize', onChange)
  return () => window.visualViewport?.removeEventListener('resize', onChange)
}

/** Browsers bring the focused field into sight by themselves, but leave their keyboard over the buttons below it. */
const useCoveredHeight = () => useSyncExternalStore(subscribe, coveredHeight)

export const keyboardViews: KeyboardViews = {
  KeyboardProvider: ({ children }) => children,
  KeyboardAvoidingView: ({ offset, ...view }) => {
    const paddingBottom = useCoveredHeight()
    return <View {...view} style={[view.style, paddingBottom > 0 && { paddingBottom }]} />
  },
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, ...view }) => {
    const marginBottom = useCoveredHeight()
    return <ScrollView {...view} style={[view.style, marginBottom > 0 && { marginBottom }]} />
  },
}
