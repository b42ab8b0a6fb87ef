import type { RouteTable } from '../navigation'

type SignedInRoutes = {
  Call: undefined
  HotlineCall:
    | { hotline?: string; subscriber?: string; destination?: string; hotlineListName?: string }
    | undefined
  NotifyHotlineCall: { phoneNumber?: string; brandId?: number } | undefined
  HistoryCall: undefined
}

type RingingRoutes = { CallCenterScreen: undefined }

export type CallRoutes = SignedInRoutes & RingingRoutes

export const callRoutes: RouteTable<SignedInRoutes> = {
  Call: {},
  HotlineCall: {},
  NotifyHotlineCall: {
    load: async () => (await import('./screens/NotifyHotlineCall')).NotifyHotlineCall,
  },
  HistoryCall: {},
}

/** While a call lasts that the customer has answered. */
export const ringingRoutes: RouteTable<RingingRoutes> = {
  CallCenterScreen: { load: async () => (await import('./screens/CallCenterScreen')).CallCenterScreen },
}
