import type { ComponentType } from 'react'
import { SecondTapCatcher } from '@/foundation/overlays/SecondTapCatcher'
import { useInsets } from '@/foundation/theme/useInsets'
import { useNavigator } from './hooks'
import { type KitNavigation, Navigator } from './Navigator'
import { getDefaultHeaderHeight, type KitRoute } from './utils'

export type RouteProps = { route: KitRoute; navigation: KitNavigation }

/** What a screen of the kit receives. */
export type KitScreenProps<Params = object> = {
  params: Params
  navigator: Navigator
  /** Includes the status bar. */
  headerHeight: number
}

/** The route of pushed screens. */
export function StackScreen({ route, navigation }: RouteProps) {
  const { top } = useInsets()
  const { params, navigator, ScreenComp } = useNavigator({ route, navigation, StackClass: Navigator })
  if (!ScreenComp) return null
  const Screen = ScreenComp as ComponentType<KitScreenProps>
  return (
    <>
      <Screen params={params} navigator={navigator} headerHeight={getDefaultHeaderHeight() + top} />
      <SecondTapCatcher />
    </>
  )
}
