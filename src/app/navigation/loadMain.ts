import { preload, preloadRoute } from './LazyScreen'
import { routes } from './routes'

export const loadMain = async () => (await import('./MainNavigator')).MainNavigator

/** Fetches the home tab and what it stands in. */
export function preloadMain(): void {
  preload(loadMain)
  preloadRoute(routes.tabs, 'Home')
}
