import type { ComponentType, ReactNode, Ref } from 'react'
import type { ScrollView, ScrollViewProps, ViewProps } from 'react-native'

export type KeyboardAvoidingViewProps = ViewProps & {
  /** How far the view's parent begins below the top of the screen. */
  offset?: number
}

export type KeyboardAwareScrollViewProps = ScrollViewProps & {
  ref?: Ref<ScrollView>
  /** Free space between the focused field and the keyboard. */
  fieldOffset?: number
  /** Leaves the content where it is when the keyboard goes. */
  keepsPosition?: boolean
}

/** Views that keep what is being typed above the keyboard. */
export type KeyboardViews = {
  /** Stands once around the app; the other two need it. */
  KeyboardProvider: ComponentType<{ children: ReactNode }>
  /** Pads its content by what the keyboard covers. */
  KeyboardAvoidingView: ComponentType<KeyboardAvoidingViewProps>
  /** Scrolls the focused field above the keyboard. */
  KeyboardAwareScrollView: ComponentType<KeyboardAwareScrollViewProps>
}
