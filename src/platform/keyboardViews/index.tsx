import {
  KeyboardAvoidingView as AvoidingView,
  KeyboardAwareScrollView as AwareScrollView,
  KeyboardProvider,
} from 'react-native-keyboard-controller'
import { keyboard } from '../keyboard'
import type { KeyboardViews } from './types'

/** These views make room by themselves. If Android's window moved up as well, the page would move twice. */
const keepWindow = () => keyboard.setSoftInputMode('resize')

export const keyboardViews: KeyboardViews = {
  KeyboardProvider,
  // Android draws the app behind its bars, where the window itself no longer makes room for the keyboard.
  KeyboardAvoidingView: ({ offset, ...view }) => (
    <AvoidingView behavior="padding" keyboardVerticalOffset={offset} onFocus={keepWindow} {...view} />
  ),
  // `never`, because the library's type for `ref` has one operation more than that of a scroll view.
  KeyboardAwareScrollView: ({ fieldOffset, keepsPosition, ref, ...view }) => (
    <AwareScrollView
      ref={ref as never}
      mode="layout"
      bottomOffset={fieldOffset}
      disableScrollOnKeyboardHide={keepsPosition}
      onFocus={keepWindow}
      {...view}
    />
  ),
}
