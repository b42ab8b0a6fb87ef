import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { ScreenFrame, type StateProps } from './ScreenFrame'
import { BackKeyBinding } from './useFocusedBackKey'

export type NewWrapperContainerProps = StateProps & {
  headerTitle: string
  /** Also called for the back key while the content shows. It answers true when it has handled the press. */
  onPressBack: () => unknown
  separate?: boolean
  /** Shows the filter button in the header. It can't be pressed while the screen loads. */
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
