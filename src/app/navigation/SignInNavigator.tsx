import { useEffect } from 'react'
import { loadClient } from '@/network/graphqlBase'
import { useAppSelector } from '../store/store'
import { RouteStack } from './RouteStack'
import { firstLoginRoute, routes } from './routes'

type LoginProps = { route: { params?: { hasCustomerPhoneNumber?: boolean } } }

function LoginNavigator({ route }: LoginProps) {
  // The first request then need not wait for it: the customer types meanwhile.
  useEffect(() => {
    loadClient().catch(() => {})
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
