import type { RouteTable } from '../navigation'

export type OrderRoutes = {
  /** The tab with all that the customer ever ordered. */
  History: undefined
  TrackOrder: undefined
  HistoryTrackOrder: undefined
  HistoryCareProduct: undefined
  DetailTrackOrder:
    | { saleOrderId?: string | number; isCallCRM?: boolean; inventoryStatusId?: number }
    | undefined
  DetailCareProduct: undefined
  EBillWeb: { businessType?: number; billID?: string; tempID?: string; templateIDs?: unknown[] } | undefined
  OrderDetailsFinance: { saleOrderId: string | number; prevScreen?: string }
  HistoryFinance: undefined
}

export const orderRoutes: RouteTable<OrderRoutes> = {
  History: {},
  TrackOrder: {},
  HistoryTrackOrder: {},
  HistoryCareProduct: {},
  DetailTrackOrder: {},
  DetailCareProduct: {},
  EBillWeb: {},
  OrderDetailsFinance: {},
  HistoryFinance: {},
}
