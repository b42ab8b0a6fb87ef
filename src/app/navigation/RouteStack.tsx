import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack'
import type { ComponentProps, FunctionComponent } from 'react'
import { SecondTapCatcher } from '@/foundation/overlays/SecondTapCatcher'
import { Colors } from '@/foundation/theme/colors'
import { keepingFocus } from './FocusKeeper'
import { LazyScreen } from './LazyScreen'
import type { Routes } from './routes'

const Stack = createStackNavigator()

const screenOptions = {
  headerShown: false,
  // In browsers a screen would grow with its content, which then could not scroll.
  cardStyle: { flex: 1, overflow: 'hidden', backgroundColor: Colors.BACKGROUNG_APP },
} as const

type Routers = NonNullable<ComponentProps<typeof Stack.Navigator>['UNSTABLE_router']>

/** Navigating to a screen that is open already goes back to it; `push` opens another one. */
const goBackToOpenScreens: Routers = (router) => ({
  getStateForAction(state, action, options) {
    if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options)
    const payload = { ...action.payload, pop: true }
    return router.getStateForAction(state, { ...action, payload }, options)
  },
})

type Props = {
  routes: Routes
  initialRouteName?: string
  /** By the name of the route. They replace the parameters that the route itself brings. */
  initialParams?: Readonly<Record<string, object>>
  /** Components for routes without a loader: inner navigators, and the splash. */
  own?: Readonly<Record<string, FunctionComponent<never>>>
}

/** A stack of screens. Each draws its own header. */
export const RouteStack = ({ routes, initialRouteName, initialParams, own }: Props) => (
  <Stack.Navigator
    initialRouteName={initialRouteName}
    screenOptions={screenOptions}
    screenLayout={keepingFocus}
    UNSTABLE_router={goBackToOpenScreens}
  >
    {Object.entries(routes).map(([name, { load, gestureEnabled, presentation, ...route }]) => {
      const Own = own?.[name] as FunctionComponent<object> | undefined
      return (
        <Stack.Screen
          key={name}
          name={name}
          initialParams={initialParams?.[name] ?? route.initialParams}
          options={{ gestureEnabled, presentation }}
        >
          {(props: StackScreenProps<Record<string, object | undefined>>) => (
            <>
              {Own ? <Own {...props} /> : null}
              {load ? <LazyScreen load={load} screenProps={props} /> : null}
              <SecondTapCatcher />
            </>
          )}
        </Stack.Screen>
      )
    })}
  </Stack.Navigator>
)
