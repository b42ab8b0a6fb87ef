import type { NavigatorScreenParams } from '@react-navigation/native'
import type { RouteTable } from '../navigation'
import type { AreaChoice } from './areaChoice'

type AddressListRoutes = {
  AddressScreen: object | undefined
  DetailsAddressScreen: { isCreateNewAddress?: boolean } | undefined
}

type AddressFlowRoutes = {
  AddressStackScreen: NavigatorScreenParams<AddressListRoutes> | undefined
  PickerAddress: AreaChoice | undefined
}

/** Above the tabs. */
type SignedInRoutes = {
  AddressStack: NavigatorScreenParams<AddressFlowRoutes> | undefined
  PhysicGiftOrder: { data?: object } | undefined
}

export type AddressRoutes = SignedInRoutes & AddressFlowRoutes & AddressListRoutes

export const addressRoutes: RouteTable<SignedInRoutes> = {
  AddressStack: { presentation: 'modal' },
  PhysicGiftOrder: {},
}

export const addressFlowRoutes: RouteTable<AddressFlowRoutes> = {
  AddressStackScreen: {},
  PickerAddress: { presentation: 'modal' },
}

export const addressListRoutes: RouteTable<AddressListRoutes> = {
  AddressScreen: {},
  DetailsAddressScreen: {},
}
