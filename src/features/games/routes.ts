import type { RouteTable } from '@/features/navigation'

export type GameRoutes = {
  LuckyWheelGame: undefined
  ChristmasWheelScreen: { campaignId?: number } | undefined
  ProfileCollectData: { campaignId?: number; discountValue?: number | string } | undefined
}

export const gameRoutes: RouteTable<GameRoutes> = {
  LuckyWheelGame: { load: async () => (await import('./screens/LuckyWheelGame')).LuckyWheelGame },
  ChristmasWheelScreen: {
    load: async () => (await import('./screens/ChristmasWheelScreen')).ChristmasWheelScreen,
  },
  ProfileCollectData: {
    load: async () => (await import('./screens/ProfileCollectData')).ProfileCollectData,
  },
}
