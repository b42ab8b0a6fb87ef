import { useIsFocused } from '@react-navigation/native'
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack'
import { type ComponentProps, type FunctionComponent, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Route } from '@/features/navigation'
import { Colors } from '@/foundation/theme/colors'
import { ComingSoon } from '../screens/ComingSoon'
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

type RouteScreenProps = { load: Route['load']; screenProps: object }

/** The screen of a route of the table. */
export const RouteScreen = ({ load, screenProps }: RouteScreenProps) =>
  load ? <LazyScreen load={load} screenProps={screenProps} /> : <ComingSoon {...screenProps} />

/** In ms. */
const SECOND_TAP = 300

/** Of two quick taps, the second is meant for the screen before. It would press what has come to lie below the finger. */
function SecondTapCatcher() {
  const isFocused = useIsFocused()
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    if (!isFocused) return setIsOver(false)
    const timer = setTimeout(() => setIsOver(true), SECOND_TAP)
    return () => clearTimeout(timer)
  }, [isFocused])
  return isOver ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />
}

type Props = {
  routes: Routes
  initialRouteName?: string
  /** By route; they win over those of the table. */
  initialParams?: Readonly<Record<string, object>>
  /** The routes that are navigators themselves, or are there from the start. */
  own?: Readonly<Record<string, FunctionComponent<never>>>
}

/** A stack of screens. Each draws its own header. */
export const RouteStack = ({ routes, initialRouteName, initialParams, own }: Props) => (
  <Stack.Navigator
    initialRouteName={initialRouteName}
    screenOptions={screenOptions}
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
              {Own ? <Own {...props} /> : <RouteScreen load={load} screenProps={props} />}
              <SecondTapCatcher />
            </>
          )}
        </Stack.Screen>
      )
    })}
  </Stack.Navigator>
)
