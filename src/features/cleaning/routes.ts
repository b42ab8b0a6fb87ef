import type { RouteTable } from '@/features/navigation'

export type CleaningRoutes = {
  CleanSchedule: { isChangeProvinceId?: boolean } | undefined
  SelectedClean: undefined
  CreateCareProductSuccessPreview: undefined
}

export const cleaningRoutes: RouteTable<CleaningRoutes> = {
  CleanSchedule: { load: async () => (await import('./screens/CleanSchedule')).CleanSchedule },
  SelectedClean: { load: async () => (await import('./screens/SelectedClean')).SelectedClean },
  CreateCareProductSuccessPreview: {
    load: async () =>
      (await import('./screens/CreateCareProductSuccessPreview')).CreateCareProductSuccessPreview,
    gestureEnabled: false,
  },
}
