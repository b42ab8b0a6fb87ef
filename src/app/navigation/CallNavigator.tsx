import { RouteStack } from './RouteStack'
import { routes } from './routes'

/** Alone on the screen while the call centre rings. */
export const AudioCallNavigator = () => <RouteStack routes={routes.call} />
