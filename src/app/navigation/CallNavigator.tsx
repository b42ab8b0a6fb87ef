import { NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useCover } from '@/foundation/overlays/layers'
import { backKey } from '@/platform/backKey'
import { callScreen } from '@/platform/callScreen'
import { container } from './container'
import { RouteStack } from './RouteStack'
import { routes } from './routes'

/** Over the whole app while a call lasts that the customer has answered. What was open below stays as it is. */
export function AudioCallNavigator() {
  const cover = useCover(true)
  // What lies below would else go back, unseen. Nobody hangs up by that key.
  useEffect(() => backKey.subscribe(() => true), [])
  // It also stands on the phone's own call screen, if there is one.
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
