import { memo } from 'react'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { ScreenFrame } from './ScreenFrame'
import { useBackOrPressBack } from './useFocusedBackKey'
import { useRequestLoader } from './useRequestLoader'
import type { WrapperContainerBaseProps } from './WrapperContainerBase'

/** For reward screens, whose picture reaches up to the top of the phone. */
export const WrapperContainerBaseReward = memo(function WrapperContainerBaseReward(
  props: Omit<WrapperContainerBaseProps, 'nameTitle' | 'separate' | 'gift' | 'headerRightComponentCustom'>,
) {
  useBackOrPressBack(props.navigation, props.onPressBack)
  useRequestLoader(props.stateComponent)

  const reachesTop = props.isLoading || props.isSuccess
  return (
    <ScreenFrame gap={reachesTop ? null : 12} style={props.customBaseViewStyle} state={props}>
      <BaseViewWithLoading {...props} />
    </ScreenFrame>
  )
})
