import type { RouteTable } from '@/features/navigation'
import type { FunctionDetail } from './buttons'

export type GiftRoutes = {
  GetGift: { rewardProgramId: number }
  RewardUnit: {
    /** The notification or popup that led here. */
    item?: object
    /** Its buttons. The first one names the programme. */
    DataFunct: readonly FunctionDetail[]
  }
}

export const giftRoutes: RouteTable<GiftRoutes> = {
  GetGift: { load: async () => (await import('./screens/GetGift')).GetGift },
  RewardUnit: { load: async () => (await import('./screens/RewardUnit')).RewardUnit },
}
