import type { RouteTable } from '../navigation'
import type { Hotline, Subscriber } from './state/audioCallReducer'

export type HotlineCallParams = {
  hotline?: Hotline
  subscriber?: Subscriber
  /** The chat room that the call comes from, else "GROUP_NOTHING". */
  destination?: string
  /** Where the customer found the number; a key of `HOTLINE_LIST_NAME`. */
  hotlineListName?: string
}

type SignedInRoutes = {
  Call: undefined
  /** A link opens it without any. */
  HotlineCall: HotlineCallParams | undefined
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
