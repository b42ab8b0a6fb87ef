import type { orderOf } from '@/features/gifts/choice'
import type { RouteTable } from '@/features/navigation'

export type GiftOrderRoutes = {
  /** The gift that was chosen, and its programme. */
  PhysicGiftOrder: { data: ReturnType<typeof orderOf> }
}

export const giftOrderRoutes: RouteTable<GiftOrderRoutes> = {
  PhysicGiftOrder: { load: async () => (await import('./screens/PhysicGiftOrder')).PhysicGiftOrder },
}
