import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, use } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { ScreenNavigation } from '@/components/containers/navigation'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode }

/** The frame of what shows in place of a feature module. It has a way back. */
export function ModuleFrame({ style, children }: Props) {
  const navigation = use(NavigationContext) as unknown as ScreenNavigation
  return (
    <WrapperContainerBase
      navigation={navigation}
      separate={false}
      onPressBack={() => navigation.goBack()}
      customBaseViewStyle={style}
    >
      {children}
    </WrapperContainerBase>
  )
}
