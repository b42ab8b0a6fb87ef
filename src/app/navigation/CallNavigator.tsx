import { NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useCover } from '@/foundation/overlays/layers'
import { backKey } from '@/platform/backKey'
import { callScreen } from '@/platform/callScreen'
import { container } from './container'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

/** Covers the whole app during a call that the customer has answered. The screens below stay as they are. */
export function AudioCallNavigator() {
  const cover = useCover(true)
  // Takes the back key and does nothing: otherwise a covered screen would go back unseen. Nobody hangs up by that key.
  useEffect(() => backKey.subscribe(() => true), [])
  // Where the phone shows the call on a screen of its own too, it has to end there as well.
  useEffect(() => () => callScreen.endCall(), [])
  return (
    <View role="dialog" aria-modal {...cover} style={StyleSheet.absoluteFill}>
      <StatusBar barStyle="light-content" />
      <NavigationContainer {...container}>
        <RouteStack routes={routes.call} />
      </NavigationContainer>
    </View>
  )
}
