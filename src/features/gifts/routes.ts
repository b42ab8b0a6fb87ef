import type { RouteTable } from '../navigation'

export type GiftRoutes = {
  GetGift: { rewardProgramId: number | string }
  RewardUnit: undefined
}

export const giftRoutes: RouteTable<GiftRoutes> = { GetGift: {}, RewardUnit: {} }
