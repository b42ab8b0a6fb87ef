import { memo } from 'react'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { deviceInfo } from '@/platform/deviceInfo'
import { DismissKeyboardArea } from './DismissKeyboardArea'
import { fill, ScreenFrame, type StateProps } from './ScreenFrame'
import { TitledBody, type TitledBodyProps } from './TitledBody'
import { useBackOrPressBack } from './useFocusedBackKey'
import { useRequestLoader } from './useRequestLoader'
import { useSoftInputMode } from './useSoftInputMode'
import type { WrapperContainerTitleProps } from './WrapperContainerTitle'

export type WrapperContainerInsetProps = StateProps &
  TitledBodyProps &
  Pick<
    WrapperContainerTitleProps,
    'navigation' | 'nameTitle' | 'onPressBack' | 'separate' | 'customBaseViewStyle' | 'stateComponent'
  >

/** For long forms: the page keeps its place when the keyboard goes. */
export const WrapperContainerInset = memo(function WrapperContainerInset(props: WrapperContainerInsetProps) {
  useSoftInputMode(props.navigation)
  useBackOrPressBack(props.navigation)
  useRequestLoader(props.stateComponent)

  return (
    <ScreenFrame
      gap={12}
      style={props.customBaseViewStyle}
      state={props}
      header={
        <HeaderMenu
          nameTitle={props.nameTitle}
          onPressBack={props.onPressBack}
          separate={props.separate ?? true}
        />
      }
    >
      <TitledBody
        {...props}
        state={props}
        scroll={{
          keyboardShouldPersistTaps: 'always',
          overScrollMode: 'always',
          scrollEventThrottle: 16,
          fieldOffset: deviceInfo.os === 'ios' ? 60 : 12,
          keepsPosition: true,
        }}
        wrap={(content) => <DismissKeyboardArea style={fill.content}>{content}</DismissKeyboardArea>}
      />
    </ScreenFrame>
  )
})
