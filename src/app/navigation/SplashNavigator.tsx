import { Splash } from '../screens/Splash'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

const screens = { Splash }

/** Its one screen is the first thing that the app draws, so it isn't loaded apart. */
export const SplashNavigator = () => <RouteStack routes={routes.splash} own={screens} />
