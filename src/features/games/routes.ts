import type { RouteTable } from '../navigation'

export type GameRoutes = {
  LuckyWheelGame: undefined
  ChristmasWheelScreen: { campaignId?: number } | undefined
  ProfileCollectData: { campaignId?: number; discountValue?: string } | undefined
}

export const gameRoutes: RouteTable<GameRoutes> = {
  LuckyWheelGame: {},
  ChristmasWheelScreen: {},
  ProfileCollectData: {},
}
