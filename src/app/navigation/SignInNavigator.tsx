import { useEffect } from 'react'
import { useAppSelector } from '@/features/store'
import { loadClient } from '@/network/graphqlBase'
import { preloadMain } from './loadMain'
import { RouteStack } from './RouteStack'
import { firstLoginRoute, routes } from './routes'

type LoginProps = { route: { params?: { hasCustomerPhoneNumber?: boolean } } }

function LoginNavigator({ route }: LoginProps) {
  // Neither the first request nor the home tab then has to wait for its code: the customer types meanwhile.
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
