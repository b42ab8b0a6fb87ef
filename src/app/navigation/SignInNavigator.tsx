import { useEffect } from 'react'
import { useAppSelector } from '@/features/store'
import { loadClient } from '@/network/graphqlBase'
import { preloadMain } from './loadMain'
import { RouteStack } from './RouteStack'
import { firstLoginRoute, routes } from './routes'

type LoginProps = { route: { params?: { hasCustomerPhoneNumber?: boolean } } }

function LoginNavigator({ route }: LoginProps) {
  // The code that sends requests and that of the home tab load while the customer types.
  useEffect(() => {
    loadClient().then(preloadMain, () => {})
  }, [])

  return (
    <RouteStack
      routes={routes.login}
      initialRouteName={firstLoginRoute(route.params?.hasCustomerPhoneNumber)}
    />
  )
}

const navigators = { LoginStack: LoginNavigator }

export function SignInNavigator() {
  const isFirstTime = useAppSelector((state) => state.authenReducer.isFirstTime)
  const hasCustomerPhoneNumber = useAppSelector((state) => Boolean(state.userReducer.userInfo?.phoneNumber))

  return (
    <RouteStack
      routes={routes.signIn}
      initialRouteName={isFirstTime ? 'Welcome' : 'LoginStack'}
      initialParams={{ LoginStack: { hasCustomerPhoneNumber } }}
      own={navigators}
    />
  )
}
