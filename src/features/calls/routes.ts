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
  /** A link opens this screen without parameters. */
  HotlineCall: HotlineCallParams | undefined
  NotifyHotlineCall:
    | {
        phoneNumber?: string
        /** Notifications and links give it as text. */
        brandId?: string | number
        /** True when the customer has tapped a button to call. Otherwise the screen asks before it calls. */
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
    // A swipe back would hang up.
    gestureEnabled: false,
  },
  NotifyHotlineCall: {
    load: async () => (await import('./screens/NotifyHotlineCall')).NotifyHotlineCall,
    gestureEnabled: false,
  },
  HistoryCall: { load: async () => (await import('./screens/HistoryScreen')).HistoryScreen },
}

/** This screen exists only while a call lasts that the customer has answered. */
export const ringingRoutes: RouteTable<RingingRoutes> = {
  CallCenterScreen: { load: async () => (await import('./screens/CallCenterScreen')).CallCenterScreen },
}
