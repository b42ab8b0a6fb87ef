import { preload, preloadRoute } from './LazyScreen'
import { routes } from './routes'

export const loadMain = async () => (await import('./MainNavigator')).MainNavigator

/** Loads the code of the home tab and of the navigators around it. */
export function preloadMain(): void {
  preload(loadMain)
  preloadRoute(routes.tabs, 'Home')
}
