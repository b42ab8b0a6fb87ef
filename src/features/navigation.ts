/**
 * How features describe their screens and how everybody opens them. A feature lists its screens in its `routes.ts`:
 *
 *   export type OrderRoutes = { DetailTrackOrder: { saleOrderId: string } }
 *
 *   export const orderRoutes: RouteTable<OrderRoutes> = {
 *     DetailTrackOrder: { load: async () => (await import('./screens/DetailTrackOrder')).DetailTrackOrder },
 *   }
 *
 * A screen takes `ScreenProps<'DetailTrackOrder'>`; others open it with `navigation.navigate('DetailTrackOrder', …)`,
 * and code outside screens with `navigate` from here. The compiler knows all names and parameters.
 */
import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp, StackScreenProps } from '@react-navigation/stack'
import type { FunctionComponent } from 'react'
import { service } from '@/foundation/services'
import type { AccountRoutes } from './account/routes'
import type { AddressRoutes } from './addresses/routes'
import type { CallRoutes } from './calls/routes'
import type { CampaignRoutes } from './campaigns/routes'
import type { CleaningRoutes } from './cleaning/routes'
import type { GameRoutes } from './games/routes'
import type { GeneralRoutes } from './general/routes'
import type { GiftOrderRoutes } from './giftOrders/routes'
import type { GiftRoutes } from './gifts/routes'
import type { HomeRoutes } from './home/routes'
import type { MediaRoutes } from './media/routes'
import type { ModuleRoutes } from './modules/routes'
import type { NotificationRoutes } from './notifications/routes'
import type { OrderRoutes } from './orders/routes'
import type { PointRoutes } from './points/routes'
import type { ReviewRoutes } from './reviews/routes'
import type { SignInRoutes } from './signIn/routes'
import type { SupportRoutes } from './support/routes'

/** Every screen of the app with its parameters. */
export type AppRoutes = AccountRoutes &
  AddressRoutes &
  CallRoutes &
  CampaignRoutes &
  CleaningRoutes &
  GameRoutes &
  GeneralRoutes &
  GiftOrderRoutes &
  GiftRoutes &
  HomeRoutes &
  MediaRoutes &
  ModuleRoutes &
  NotificationRoutes &
  OrderRoutes &
  PointRoutes &
  ReviewRoutes &
  SignInRoutes &
  SupportRoutes

export type RouteName = keyof AppRoutes

export type LoadScreen = () => Promise<FunctionComponent<never>>

export type Route<Params = object | undefined> = {
  /** Loads the screen when it is first opened. Missing where the navigator has a component of its own for the route. */
  load?: LoadScreen
  /** The back swipe is on unless told otherwise. */
  gestureEnabled?: false
  presentation?: 'modal'
  initialParams?: Params
}

/** The properties of an open screen, of which only the parameters differ. */
type Opened<Params> = { navigation: never; route: { key: never; name: never; params: Params } }

/** The screens of a feature, by name. Each has to do with the parameters of its route. */
export type RouteTable<Params> = {
  readonly [Name in keyof Params]-?: Route<Params[Name]> & {
    load?: () => Promise<FunctionComponent<Opened<Params[Name]>>>
  }
}

type Params<Name extends RouteName> = undefined extends AppRoutes[Name]
  ? [params?: AppRoutes[Name]]
  : [params: AppRoutes[Name]]

type Navigate = <Name extends RouteName>(name: Name, ...params: Params<Name>) => void

/** The library's own type of `navigate` takes all routes at once, and blames a misspelt one on another route. */
type WithAppRoutes<Navigation> = Omit<Navigation, 'navigate'> & { navigate: Navigate }

/** What a screen is given. */
export type ScreenProps<Name extends RouteName> = {
  navigation: WithAppRoutes<StackScreenProps<AppRoutes, Name>['navigation']>
  route: StackScreenProps<AppRoutes, Name>['route']
}
export type AppNavigation = WithAppRoutes<StackNavigationProp<AppRoutes>>

/** For the parts of a screen, which aren't given its properties. */
export const useAppNavigation = useNavigation<AppNavigation>

/** For code outside screens. Does nothing while no navigator is ready, as at the start. */
export const navigate: Navigate = (name, ...[params]) =>
  service('navigate')(name, params as object | undefined)
