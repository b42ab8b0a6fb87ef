import type { ReactNode, Ref } from 'react'
import type { ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native'
import { keyboardViews } from '@/platform/keyboardViews'
import type { BottomPlaceProps } from './BottomPlace'
import { DismissKeyboardArea } from './DismissKeyboardArea'
import { NewWrapperContainer } from './NewWrapperContainer'
import { fill } from './ScreenFrame'

export type WrapperKeyboardAwareScrollViewProps = {
  nameTitle: string
  /** Also called for the back key. It answers true when it has handled the press. */
  onBackPress: () => unknown
  children?: ReactNode
  /** Receives the handle of the scroll view. */
  innerRef?: Ref<ScrollView>
  contentContainerStyle?: StyleProp<ViewStyle>
  refreshControl?: ScrollViewProps['refreshControl']
  customBaseViewStyle?: StyleProp<ViewStyle>
  separate?: boolean
} & BottomPlaceProps

/** A form that is always there: no loading, no error. */
export function WrapperKeyboardAwareScrollView(props: WrapperKeyboardAwareScrollViewProps) {
  return (
    <NewWrapperContainer
      isSuccess
      separate={props.separate ?? true}
      customBaseViewStyle={props.customBaseViewStyle}
      headerTitle={props.nameTitle}
      onPressBack={props.onBackPress}
      bottom={props.bottom}
    >
      <keyboardViews.KeyboardAwareScrollView
        ref={props.innerRef}
        refreshControl={props.refreshControl}
        keyboardShouldPersistTaps="handled"
        fieldOffset={20}
        contentContainerStyle={props.contentContainerStyle}
      >
        <DismissKeyboardArea style={fill.content}>{props.children}</DismissKeyboardArea>
      </keyboardViews.KeyboardAwareScrollView>
    </NewWrapperContainer>
  )
}
