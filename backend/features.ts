import { links } from './account/links'
import { preferences } from './account/preferences'
import { account } from './account/resolvers'
import { addresses } from './addresses/resolvers'
import { campaigns } from './campaigns/resolvers'
import { cleaning } from './cleaning/resolvers'
import type { Feature } from './feature'
import { games } from './games/resolvers'
import { season } from './games/season'
import { giftOrders } from './gifts/giftOrders'
import { rewards } from './gifts/rewards'
import { giftWallet } from './gifts/wallet'
import { map } from './map/resolvers'
import { providerBills } from './modules/providerBills'
import { notifications } from './notifications/resolvers'
import { subscriptions } from './notifications/subscriptions'
import { papers } from './orders/papers'
import { orders } from './orders/resolvers'
import { visits } from './orders/visits'
import { warranties } from './orders/warranties'
import { points } from './points/resolvers'
import { reviews } from './reviews/resolvers'
import { seedHome } from './seed/home'
import { signIn } from './signIn/resolvers'
import { support } from './support/resolvers'

/** Everything that the two GraphQL endpoints answer. A new feature adds its line here. */
export const features: Feature[] = [
  signIn,
  account,
  preferences,
  links,
  addresses,
  points,
  notifications,
  subscriptions,
  { seed: seedHome },
  giftWallet,
  rewards,
  giftOrders,
  orders,
  visits,
  papers,
  providerBills,
  warranties,
  cleaning,
  support,
  campaigns,
  map,
  games,
  season,
  reviews,
]
