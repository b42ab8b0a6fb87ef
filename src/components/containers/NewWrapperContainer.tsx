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
  RightButton?: (() => ReactNode) | null
  customBaseViewStyle?: StyleProp<ViewStyle>
}

export function NewWrapperContainer({ children, ...props }: NewWrapperContainerProps) {
  return (
    <ScreenFrame
      style={props.customBaseViewStyle}
      header={
        <HeaderMenu
          nameTitle={props.headerTitle}
          onPressBack={props.onPressBack}
          separate={props.separate}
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
