import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { Colors } from '@/foundation/theme/colors'
import { useAppSelector } from '../store/store'
import { RouteScreen } from './RouteStack'
import { type Route, routes } from './routes'
import { TabBarComp, type TabBarProps } from './TabBarComp'

const Tab = createBottomTabNavigator()
const tabs: readonly Route[] = routes.tabs

const screenOptions = { headerShown: false, sceneStyle: { backgroundColor: Colors.BACKGROUNG_APP } }

function CountingTabBar(props: Omit<TabBarProps, 'totalAllNotify' | 'countOrderUnVerified'>) {
  const totalAllNotify = useAppSelector((state) => state.notifiReducer.totalAllNotify)
  const countOrderUnVerified = useAppSelector((state) => state.trackOrderReducer.countOrderUnVerified)
  return <TabBarComp {...props} totalAllNotify={totalAllNotify} countOrderUnVerified={countOrderUnVerified} />
}

/** The five screens that a customer is never more than one tap away from. */
export const MainTab = () => (
  <Tab.Navigator
    initialRouteName="Home"
    backBehavior="initialRoute"
    screenOptions={screenOptions}
    tabBar={(props) => <CountingTabBar {...props} />}
  >
    {tabs.map(({ name, load }) => (
      <Tab.Screen key={name} name={name}>
        {(props) => <RouteScreen load={load} screenProps={props} />}
      </Tab.Screen>
    ))}
  </Tab.Navigator>
)
