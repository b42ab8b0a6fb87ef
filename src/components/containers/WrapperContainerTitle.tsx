import type { ReactNode } from 'react'
import { LayoutAnimation, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { deviceInfo } from '@/platform/deviceInfo'
import type { ScreenNavigation } from './navigation'
import { ScreenFrame, type StateProps } from './ScreenFrame'
import { TitledBody, type TitledBodyProps } from './TitledBody'
import { useBackOrPressBack } from './useFocusedBackKey'
import { type RequestState, useRequestLoader } from './useRequestLoader'

export type WrapperContainerTitleProps = StateProps &
  TitledBodyProps &
  Omit<ScrollViewProps, 'children'> & {
    navigation: ScreenNavigation
    nameTitle?: string
    /** For the header's back control only; the back key goes one screen back. */
    onPressBack?: () => void
    separate?: boolean
    /** Shows the filter button in the header. It can't be pressed while the screen loads. */
    onPressFilter?: (() => void) | null
    headerRightComponentCustom?: (() => ReactNode) | null
    customBaseViewStyle?: StyleProp<ViewStyle>
    stateComponent?: RequestState | null
  }

/** For screens with fields under a title. Properties that the container doesn't know go to its scroll view. */
export function WrapperContainerTitle(props: WrapperContainerTitleProps) {
  const { navigation, nameTitle, onPressBack, separate, headerRightComponentCustom, ...others } = props
  const { customBaseViewStyle, stateComponent, onPressFilter, bottom: _bottom, ...withContent } = others
  const { children: _content, ...body } = withContent
  const { offAutoKeyboard, newRef, contentContainerStyle, customContentContainerStyle, ...more } = body
  const { enabledRefresh, refreshing, onRefresh, onKeyboardDidShow, onKeyboardDidHide, ...scroll } = more
  useBackOrPressBack(navigation)
  useRequestLoader(stateComponent)
  if (deviceInfo.os === 'ios') LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)

  return (
    <ScreenFrame
      gap={12}
      style={customBaseViewStyle}
      state={props}
      header={
        <HeaderMenu
          nameTitle={nameTitle}
          onPressBack={onPressBack ?? (() => {})}
          separate={separate ?? true}
          onPressFilter={onPressFilter}
          isFetching={props.isLoading === true}
          headerRightComponentCustom={headerRightComponentCustom}
        />
      }
    >
      <TitledBody
        {...body}
        state={props}
        scroll={{ keyboardShouldPersistTaps: 'handled', keyboardDismissMode: 'on-drag', ...scroll }}
      />
    </ScreenFrame>
  )
}
