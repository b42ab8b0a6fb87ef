import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { provideServices } from '@/foundation/services'

/** Lets code outside screens navigate. This file imports no screen, so everything may import it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()

type Route = { name: string; params?: object }

const whenReady = (act: () => void): void => {
  if (navigationRef.isReady()) act()
}

/** Does nothing while no navigator is ready, as at the start. */
export const navigate = (name: string, params?: object): void =>
  whenReady(() => navigationRef.dispatch(CommonActions.navigate(name, params)))

export const navigateAndReset = (routes: Route[], index = 0): void =>
  // A plain reset would be taken by the innermost navigator that knows the routes.
  whenReady(() => navigationRef.resetRoot({ index, routes }))

/** Opens the tabs when there is no screen to go back to. */
export const goBack = (): void =>
  whenReady(() => {
    if (navigationRef.canGoBack()) navigationRef.goBack()
    else navigateAndReset([{ name: 'Main' }])
  })

provideServices({
  navigate,
  getCurrentRoute: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined),
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

export const replace = (name: string, params?: object): void =>
  whenReady(() => navigationRef.dispatch(StackActions.replace(name, params)))
