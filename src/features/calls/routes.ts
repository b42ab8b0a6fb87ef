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
  NotifyHotlineCall: {},
  HistoryCall: {},
}

/** While the call centre rings. */
export const ringingRoutes: RouteTable<RingingRoutes> = { CallCenterScreen: {} }
