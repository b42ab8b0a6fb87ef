import { ScrollView, View } from 'react-native'
import type { KeyboardViews } from './types'

/** Browsers make room for their keyboard and bring the focused field into sight by themselves. */
export const keyboardViews: KeyboardViews = {
  KeyboardProvider: ({ children }) => children,
  KeyboardAvoidingView: ({ offset, ...view }) => <View {...view} />,
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, ...view }) => <ScrollView {...view} />,
}
