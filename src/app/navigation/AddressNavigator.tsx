import { RouteStack } from './RouteStack'
import { routes } from './routes'

/** The parameters with which this flow is opened go on to its first screen, the list. */
const AddressStackScreen = ({ route }: { route: { params?: object } }) => (
  <RouteStack
    routes={routes.addressScreens}
    initialRouteName="AddressScreen"
    initialParams={{ AddressScreen: { ...route.params } }}
  />
)

const navigators = { AddressStackScreen }

/** The saved addresses, and above them the picker of an area. */
export const AddressNavigator = () => (
  <RouteStack routes={routes.address} initialRouteName="AddressStackScreen" own={navigators} />
)
