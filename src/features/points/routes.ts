import type { RouteTable } from '@/features/navigation'

type EarnPointsParams = { initTab?: number; saleOrderID?: string } | undefined

export type PointRoutes = {
  /** The middle tab. `EarnPoints` is the same screen above the tabs. */
  EarnPointsOld: EarnPointsParams
  EarnPoints: EarnPointsParams
  ListEarnPoint: undefined
  HistoryPoint: undefined
  CameraScanBarCode: undefined
  QuickCameraScanBarCode: undefined
}

const loadEarnPoints = async () => (await import('./screens/EarnPoints')).EarnPoints

export const pointRoutes: RouteTable<PointRoutes> = {
  EarnPointsOld: { load: loadEarnPoints },
  EarnPoints: { load: loadEarnPoints, gestureEnabled: false },
  ListEarnPoint: { load: async () => (await import('./screens/ListEarnPoint')).ListEarnPoint },
  HistoryPoint: { load: async () => (await import('./screens/HistoryPoint')).HistoryPoint },
  CameraScanBarCode: { load: async () => (await import('./screens/CameraScanBarCode')).CameraScanBarCode },
  QuickCameraScanBarCode: {
    load: async () => (await import('./screens/QuickCameraScanBarCode')).QuickCameraScanBarCode,
  },
}
