import {
  KeyboardAvoidingView as AvoidingView,
  KeyboardAwareScrollView as AwareScrollView,
  KeyboardProvider,
} from 'react-native-keyboard-controller'
import type { KeyboardViews } from './types'

export const keyboardViews: KeyboardViews = {
  KeyboardProvider,
  // Android draws the app behind its bars, where the window itself no longer makes room for the keyboard.
  KeyboardAvoidingView: ({ offset, ...view }) => (
    <AvoidingView behavior="padding" keyboardVerticalOffset={offset} {...view} />
  ),
  // The type of the library's own reference has one operation more than a scroll view.
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, ref, ...view }) => (
    <AwareScrollView
      ref={ref as never}
      mode="layout"
      bottomOffset={fieldOffset}
      disableScrollOnKeyboardHide={keepsPosition}
      {...view}
    />
  ),
}
