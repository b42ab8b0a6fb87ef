import type { RouteTable } from '@/features/navigation'

export type HomeRoutes = { Home: undefined }

export const homeRoutes: RouteTable<HomeRoutes> = {
  Home: { load: async () => (await import('./screens/Home')).Home },
}
