import { Splash } from '../screens/Splash'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

const screens = { Splash }

/** The splash is the first screen that the app draws, so its code is part of the start script. */
export const SplashNavigator = () => <RouteStack routes={routes.splash} own={screens} />
