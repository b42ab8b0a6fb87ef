import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { provideServices } from '@/foundation/services'

/** The one reference to the navigators, for code outside screens. It knows no screen, so everybody may load it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

type Route = { name: string; params?: object }

const whenReady = (act: () => void): void => {
  if (navigationRef.isReady()) act()
}

/** Dropped while no navigator is ready, as at the start or during a call. */
export const navigate = (name: string, params?: object): void =>
  whenReady(() => navigationRef.dispatch(CommonActions.navigate(name, params)))

export const navigateAndReset = (routes: Route[], index = 0): void =>
  // A plain reset would be taken by the innermost navigator that knows the routes.
  whenReady(() => navigationRef.resetRoot({ index, routes }))

export const replace = (name: string, params?: object): void =>
  whenReady(() => navigationRef.dispatch(StackActions.replace(name, params)))

/** Where there is no way back, the tabs are home. */
export const goBack = (): void =>
  whenReady(() => {
    if (navigationRef.canGoBack()) navigationRef.goBack()
    else navigateAndReset([{ name: 'Main' }])
  })

provideServices({
  navigate,
  getCurrentRoute: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined),
})
