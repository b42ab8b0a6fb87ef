import type { RouteTable } from '@/features/navigation'

export type OrderRoutes = {
  /** The tab with all that the customer ever ordered. */
  History: { tabIdx?: number | null } | undefined
  TrackOrder: undefined
  HistoryTrackOrder: undefined
  HistoryCareProduct: undefined
  DetailTrackOrder:
    | { saleOrderId?: string | number; isCallCRM?: boolean; inventoryStatusId?: number }
    | undefined
  DetailCareProduct: undefined
  EBillWeb: {
    /** From an order, or from a notification; the latter has a `tempID`. */
    businessType: 'EBillOrder' | 'EBillNotify'
    billID: string
    tempID?: string | number
    templateIDs?: string | null
  }
  OrderDetailsFinance: { saleOrderId: string | number; prevScreen?: string }
  HistoryFinance: undefined
}

export const orderRoutes: RouteTable<OrderRoutes> = {
  History: {},
  TrackOrder: { load: async () => (await import('./screens/TrackOrder')).TrackOrder },
  HistoryTrackOrder: { load: async () => (await import('./screens/HistoryTrackOrder')).HistoryTrackOrder },
  HistoryCareProduct: { load: async () => (await import('./screens/HistoryCareProduct')).HistoryCareProduct },
  DetailTrackOrder: { load: async () => (await import('./screens/DetailTrackOrder')).DetailTrackOrder },
  DetailCareProduct: { load: async () => (await import('./screens/DetailCareProduct')).DetailCareProduct },
  EBillWeb: { load: async () => (await import('./screens/EBillWeb')).EBillWeb },
  OrderDetailsFinance: {
    load: async () => (await import('./screens/OrderDetailsFinance')).OrderDetailsFinance,
  },
  HistoryFinance: { load: async () => (await import('./screens/HistoryFinance')).HistoryFinance },
}
