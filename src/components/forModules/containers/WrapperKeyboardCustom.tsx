import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BottomPlace } from '@/components/containers/BottomPlace'
import { DismissKeyboardArea } from '@/components/containers/DismissKeyboardArea'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { fill, ScreenFrame, type StateProps } from '@/components/containers/ScreenFrame'
import {
  type KeyboardListener,
  useKeyboardReports,
  useKeyboardShown,
} from '@/components/containers/useKeyboard'
import { useSoftInputMode } from '@/components/containers/useSoftInputMode'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { Colors } from '@/foundation/theme/colors'
import { keyboardViews } from '@/platform/keyboardViews'

export type WrapperKeyboardCustomProps = StateProps & {
  navigation: ScreenNavigation
  nameTitle?: string
  onPressBack?: (() => void) | null
  RightButton?: (() => ReactNode) | null
  /** Style of the body. */
  style?: StyleProp<ViewStyle>
  /** Style of the page. */
  containerStyle?: StyleProp<ViewStyle>
  /** Told of the keyboard while the screen has focus. */
  listenerKeyboard?: KeyboardListener | null
}

/** Keeps a form and the buttons at its end above the keyboard. */
export function WrapperKeyboardCustom(props: WrapperKeyboardCustomProps) {
  const isKeyboardShown = useKeyboardShown()
  useSoftInputMode(props.navigation)
  useKeyboardReports(props.navigation, props.listenerKeyboard)

  return (
    <ScreenFrame
      gap={12}
      color={Colors.WHITE}
      style={props.containerStyle}
      header={
        <HeaderMenu
          nameTitle={props.nameTitle}
          onPressBack={props.onPressBack}
          headerRightComponentCustom={props.RightButton}
        />
      }
    >
      <keyboardViews.KeyboardAvoidingView style={fill.view}>
        <DismissKeyboardArea isActive={isKeyboardShown} style={[fill.view, props.style]}>
          <BottomPlace state={props}>
            <BaseViewWithLoading {...props} />
          </BottomPlace>
        </DismissKeyboardArea>
      </keyboardViews.KeyboardAvoidingView>
    </ScreenFrame>
  )
}
