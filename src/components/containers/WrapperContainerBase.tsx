import { memo, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import type { ScreenNavigation } from './navigation'
import { ScreenFrame, type StateProps } from './ScreenFrame'
import { useBackOrPressBack } from './useFocusedBackKey'
import { type RequestState, useRequestLoader } from './useRequestLoader'

export type WrapperContainerBaseProps = StateProps & {
  navigation: ScreenNavigation
  nameTitle?: string
  /** For the header's back control and the back key. Without it the key goes one screen back. */
  onPressBack?: (() => void) | null
  /** Puts the way back on a line of its own above a large title; true when absent. */
  separate?: boolean
  /** Handler of the gift button. */
  gift?: (() => void) | null
  /**
   * Shows the filter button in the header. It can't be pressed while the screen loads, or while `isFetching` is true.
   */
  onPressFilter?: (() => void) | null
  isFetching?: boolean
  headerRightComponentCustom?: (() => ReactNode) | null
  customBaseViewStyle?: StyleProp<ViewStyle>
  /** Shows the app's loader for as long as this request runs. */
  stateComponent?: RequestState | null
}

/** The frame of most screens. */
export const WrapperContainerBase = memo(function WrapperContainerBase(props: WrapperContainerBaseProps) {
  const { navigation, onPressBack, stateComponent } = props
  useBackOrPressBack(navigation, onPressBack)
  useRequestLoader(stateComponent)

  return (
    <ScreenFrame
      gap={12}
      style={props.customBaseViewStyle}
      state={props}
      header={
        <HeaderMenu
          nameTitle={props.nameTitle}
          onPressBack={onPressBack}
          separate={props.separate ?? true}
          onPressGift={props.gift}
          onPressFilter={props.onPressFilter}
          isFetching={props.isFetching ?? props.isLoading === true}
          headerRightComponentCustom={props.headerRightComponentCustom}
        />
      }
    >
      <BaseViewWithLoading {...props} />
    </ScreenFrame>
  )
})
