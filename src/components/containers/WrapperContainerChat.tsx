import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { Colors } from '@/foundation/theme/colors'
import { useInsets } from '@/foundation/theme/useInsets'
import { backKey } from '@/platform/backKey'
import { deviceInfo } from '@/platform/deviceInfo'
import { keyboardViews } from '@/platform/keyboardViews'
import type { ScreenNavigation } from './navigation'
import { fill, usePageTop } from './ScreenFrame'
import { useSoftInputMode } from './useSoftInputMode'

export type WrapperContainerChatProps = {
  navigation: ScreenNavigation
  nameTitle?: string
  onBackPress?: (() => void) | null
  RightButton?: (() => ReactNode) | null
  separate?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const KEYBOARD_OFFSET = deviceInfo.os === 'ios' ? 48 : 0

export function WrapperContainerChat(props: WrapperContainerChatProps) {
  const { navigation, onBackPress } = props
  const { bottom } = useInsets()
  const top = usePageTop()
  useSoftInputMode(navigation)

  const goBack = useRef(() => {})
  useEffect(() => {
    goBack.current = onBackPress ?? (() => navigation.goBack())
  })
  // Subscribed once, before anything that opens inside the chat, which is then asked first. While another screen has
  // the focus, the press goes on to that screen.
  useEffect(
    () =>
      backKey.subscribe(() => {
        if (navigation.isFocused?.() === false) return false
        goBack.current()
        return true
      }),
    [navigation],
  )

  return (
    <View style={[fill.view, { backgroundColor: Colors.NEUTRALS_GRAY_3, paddingTop: top }, props.style]}>
      <HeaderMenu
        nameTitle={props.nameTitle}
        onPressBack={onBackPress}
        separate={props.separate}
        headerRightComponentCustom={props.RightButton}
      />
      <keyboardViews.KeyboardAvoidingView style={fill.view} offset={KEYBOARD_OFFSET}>
        {props.children}
      </keyboardViews.KeyboardAvoidingView>
      <View style={{ height: bottom + 20 }} />
    </View>
  )
}
