import type { NavigatorScreenParams } from '@react-navigation/native'
import type { RouteTable } from '@/features/navigation'
import type { AreaChoice } from './areaChoice'

type AddressListRoutes = {
  AddressScreen:
    | {
        /** A booking has opened the list, to have an address chosen. */
        isNavigatedFromSelectedClean?: boolean
        /** The button "Sửa" hands the address over to the screen before instead of opening the form. */
        quickSetAddress?: unknown
        fromScreen?: string
      }
    | undefined
  DetailsAddressScreen:
    | {
        isCreateNewAddress?: boolean
        isNavigatedFromSelectedCleanGroupScreen?: boolean
        quickSetAddress?: boolean
        fromScreen?: string
      }
    | undefined
}

type AddressFlowRoutes = {
  AddressStackScreen: NavigatorScreenParams<AddressListRoutes> | undefined
  PickerAddress: AreaChoice | undefined
}

/** These screens lie over the tabs. */
type SignedInRoutes = {
  AddressStack: NavigatorScreenParams<AddressFlowRoutes> | undefined
}

export type AddressRoutes = SignedInRoutes & AddressFlowRoutes & AddressListRoutes

export const addressRoutes: RouteTable<SignedInRoutes> = {
  AddressStack: { presentation: 'modal' },
}

export const addressFlowRoutes: RouteTable<AddressFlowRoutes> = {
  AddressStackScreen: {},
  PickerAddress: {
    load: async () => (await import('./screens/PickerAddress')).PickerAddress,
    presentation: 'modal',
  },
}

export const addressListRoutes: RouteTable<AddressListRoutes> = {
  AddressScreen: { load: async () => (await import('./screens/AddressScreen')).AddressScreen },
  DetailsAddressScreen: {
    load: async () => (await import('./screens/DetailsAddressScreen')).DetailsAddressScreen,
  },
}
