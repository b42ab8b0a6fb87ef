import type { RouteTable } from '@/features/navigation'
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
  NotifyHotlineCall:
    | {
        phoneNumber?: string
        /** As text from notifications and links. */
        brandId?: string | number
        /** Set where the customer has pressed a button that says so. Others are asked first. */
        isWanted?: boolean
      }
    | undefined
  HistoryCall: undefined
}

type RingingRoutes = { CallCenterScreen: undefined }

export type CallRoutes = SignedInRoutes & RingingRoutes

export const callRoutes: RouteTable<SignedInRoutes> = {
  Call: { load: async () => (await import('./screens/Call')).Call },
  HotlineCall: {
    load: async () => (await import('./screens/HotlineCall')).HotlineCall,
    // Else a swipe would hang up.
    gestureEnabled: false,
  },
  NotifyHotlineCall: {
    load: async () => (await import('./screens/NotifyHotlineCall')).NotifyHotlineCall,
    gestureEnabled: false,
  },
  HistoryCall: { load: async () => (await import('./screens/HistoryScreen')).HistoryScreen },
}

/** While a call lasts that the customer has answered. */
export const ringingRoutes: RouteTable<RingingRoutes> = {
  CallCenterScreen: { load: async () => (await import('./screens/CallCenterScreen')).CallCenterScreen },
}
