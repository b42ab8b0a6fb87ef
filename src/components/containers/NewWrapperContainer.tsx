import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { ScreenFrame, type StateProps } from './ScreenFrame'
import { BackKeyBinding } from './useFocusedBackKey'

export type NewWrapperContainerProps = StateProps & {
  headerTitle: string
  /** Takes the back key too while the content shows, if it answers true. */
  onPressBack: () => unknown
  separate?: boolean
  /** Shows the filter button in the header. It rests while the screen loads. */
  onPressFilter?: (() => void) | null
  RightButton?: (() => ReactNode) | null
  customBaseViewStyle?: StyleProp<ViewStyle>
}

export function NewWrapperContainer({ children, ...props }: NewWrapperContainerProps) {
  return (
    <ScreenFrame
      style={props.customBaseViewStyle}
      state={props}
      header={
        <HeaderMenu
          nameTitle={props.headerTitle}
          onPressBack={props.onPressBack}
          separate={props.separate}
          onPressFilter={props.onPressFilter}
          isFetching={props.isLoading === true}
          headerRightComponentCustom={props.RightButton}
        />
      }
    >
      <BaseViewWithLoading {...props}>
        <BackKeyBinding onBack={props.onPressBack} />
        {children}
      </BaseViewWithLoading>
    </ScreenFrame>
  )
}
