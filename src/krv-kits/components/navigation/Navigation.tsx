import { NavigationContext } from '@react-navigation/native'
import { createStackNavigator, type StackHeaderProps } from '@react-navigation/stack'
import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picture } from '@/foundation/pictures/Picture'
import { ground, ink } from '@/foundation/theme/roles'
import { useInsets } from '@/foundation/theme/useInsets'
import { TouchArea } from '../controls/TouchArea'
import { HeaderTitle } from '../screen/HeaderTitle'
import { DialogScreen } from './DialogScreen'
import type { HeaderOptions, KitNavigation, ScreenRequest } from './Navigator'
import { StackScreen } from './StackScreen'
import { getDefaultHeaderHeight, goBackSafe, type KitRoute } from './utils'

const Stack = createStackNavigator<Record<'StackScreen' | 'Modal' | 'Dialog', ScreenRequest | undefined>>()

function Header(props: StackHeaderProps) {
  const { top } = useInsets()
  const navigation = props.navigation as unknown as KitNavigation
  const route = props.route as KitRoute
  const { title, headerLeft, onPressLeftHeader } = props.options as HeaderOptions
  const drawBack = () => (
    <TouchArea
      size={24}
      aria-label="Quay lại"
      onPress={() => goBackSafe({ navigation, route, onPressLeftHeader })}
    >
      <Picture name="ic_left" size={24} color={ink.action} />
    </TouchArea>
  )
  return (
    <View style={[styles.header, { height: top + getDefaultHeaderHeight(), paddingTop: top }]}>
      <HeaderTitle subTitle addSize={2} nameTitle={title} componentsLeft={headerLeft ?? drawBack} />
    </View>
  )
}

const screenOptions = {
  header: (props: StackHeaderProps) => <Header {...props} />,
  // In browsers a screen would grow with its content, which then could not scroll.
  cardStyle: { flex: 1, overflow: 'hidden', backgroundColor: ground.page },
} as const

const dialogOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  headerShown: false,
  cardStyle: { backgroundColor: 'transparent' },
} as const

/**
 * The kit's stack of screens and dialogs, with its first screen. It stands in a screen of its host, one in each; going
 * back from the first screen leads to the host's own way back.
 */
export function Navigation(request: ScreenRequest) {
  const host = useContext(NavigationContext)
  const [first] = useState(() => ({ ...request, navigation: request.navigation ?? host }) as ScreenRequest)
  return (
    <Stack.Navigator initialRouteName="StackScreen" screenOptions={screenOptions}>
      <Stack.Screen name="StackScreen">
        {({ route, navigation }) => (
          <StackScreen
            // Not given as `initialParams`: their fields would be added to every later request that lacks them.
            route={route.params ? route : { ...route, params: first }}
            navigation={navigation as unknown as KitNavigation}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Modal" component={StackScreen as never} options={{ presentation: 'modal' }} />
      <Stack.Screen name="Dialog" component={DialogScreen as never} options={dialogOptions} />
    </Stack.Navigator>
  )
}

const styles = StyleSheet.create({
  header: { justifyContent: 'center', backgroundColor: ground.card },
})
