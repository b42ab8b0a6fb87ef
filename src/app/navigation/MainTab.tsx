import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useEffect } from 'react'
import { useAppSelector } from '@/features/store'
import { prepareDrawings } from '@/foundation/pictures/svg'
import { Colors } from '@/foundation/theme/colors'
import { keepingFocus } from './FocusKeeper'
import { LazyScreen, preload } from './LazyScreen'
import { type Routes, routes } from './routes'
import { TabBarComp, type TabBarProps } from './TabBarComp'

const Tab = createBottomTabNavigator()
const tabs = Object.entries<Routes[string]>(routes.tabs)

const screenOptions = { headerShown: false, sceneStyle: { backgroundColor: Colors.BACKGROUNG_APP } }

function CountingTabBar(props: Omit<TabBarProps, 'totalAllNotify' | 'countOrderUnVerified'>) {
  const totalAllNotify = useAppSelector((state) => state.notifiReducer.totalAllNotify)
  const countOrderUnVerified = useAppSelector((state) => state.trackOrderReducer.countOrderUnVerified)
  return <TabBarComp {...props} totalAllNotify={totalAllNotify} countOrderUnVerified={countOrderUnVerified} />
}

/** In ms. By then the home tab has sent its first requests. */
const OTHERS_LOAD_AFTER = 3000

/** The five screens that a customer is never more than one tap away from. */
export function MainTab() {
  // Loads the other tabs ahead: shops have corners without a connection, and the code for the till must open there too.
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const [, { load }] of tabs) preload(load)
      prepareDrawings().catch(() => {})
    }, OTHERS_LOAD_AFTER)
    return () => clearTimeout(timer)
  }, [])

  return (
    <Tab.Navigator
      initialRouteName="Home"
      backBehavior="initialRoute"
      screenOptions={screenOptions}
      screenLayout={keepingFocus}
      tabBar={(props) => <CountingTabBar {...props} />}
    >
      {tabs.map(([name, { load }]) => (
        <Tab.Screen key={name} name={name}>
          {(props) => load && <LazyScreen load={load} screenProps={props} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  )
}
