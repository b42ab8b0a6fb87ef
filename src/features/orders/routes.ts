import type { RouteTable } from '../navigation'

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
  HistoryCareProduct: {},
  DetailTrackOrder: { load: async () => (await import('./screens/DetailTrackOrder')).DetailTrackOrder },
  DetailCareProduct: { load: async () => (await import('./screens/DetailCareProduct')).DetailCareProduct },
  EBillWeb: {},
  OrderDetailsFinance: {},
  HistoryFinance: {},
}
