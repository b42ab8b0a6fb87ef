/** Where the customer is. */
import { isProvided, service } from '@/foundation/services'

const currentRoute = () => (isProvided('getCurrentRoute') ? service('getCurrentRoute')() : undefined)

/** The parameters of the current screen; null when there is no screen yet. */
export function getParamInScreen<Params extends object = Record<string, unknown>>():
  | Params
  | undefined
  | null {
  const route = currentRoute()
  return route ? (route.params as Params | undefined) : null
}

export const getCurrentName = () => currentRoute()?.name

type Navigation = { getState(): { routes: ReadonlyArray<{ name: string }> } | undefined }

/** Whether nothing lies under the screen `name`, so that there is no way back. */
export function isFirstScreen(navigation: Navigation, name: string): boolean {
  const routes = navigation.getState()?.routes ?? []
  return routes.length === 1 || routes[0]?.name === name
}
