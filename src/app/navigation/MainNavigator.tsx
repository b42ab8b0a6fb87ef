import { AddressNavigator } from './AddressNavigator'
import { MainTab } from './MainTab'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

const navigators = { Main: MainTab, AddressStack: AddressNavigator }

/** What a signed-in customer sees: the tabs, and the screens of the features above them. */
export const MainNavigator = () => (
  <RouteStack routes={routes.main} initialRouteName="Main" own={navigators} />
)
