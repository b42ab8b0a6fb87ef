import { accountRoutes } from '@/features/account/routes'
import { addressFlowRoutes, addressListRoutes, addressRoutes } from '@/features/addresses/routes'
import { callRoutes, ringingRoutes } from '@/features/calls/routes'
import { campaignRoutes } from '@/features/campaigns/routes'
import { cleaningRoutes } from '@/features/cleaning/routes'
import { gameRoutes } from '@/features/games/routes'
import { generalRoutes } from '@/features/general/routes'
import { giftOrderRoutes } from '@/features/giftOrders/routes'
import { giftRoutes } from '@/features/gifts/routes'
import { homeRoutes } from '@/features/home/routes'
import { mediaRoutes } from '@/features/media/routes'
import { moduleRoutes } from '@/features/modules/routes'
import type { Route } from '@/features/navigation'
import { notificationRoutes } from '@/features/notifications/routes'
import { orderRoutes } from '@/features/orders/routes'
import { pointRoutes } from '@/features/points/routes'
import { reviewRoutes } from '@/features/reviews/routes'
import { loginRoutes, signedInRoutes, signInRoutes } from '@/features/signIn/routes'
import { supportRoutes } from '@/features/support/routes'

export type Routes = Readonly<Record<string, Route>>

// Only in development builds: the bundler leaves the gallery out of others.
export const galleryRoutes: Routes = __DEV__
  ? { Gallery: { load: async () => (await import('@/components/gallery/GalleryScreen')).GalleryScreen } }
  : {}

const { Home } = homeRoutes
const { History: _, ...orders } = orderRoutes
/** Shows the screens of two features side by side, so it belongs to neither. */
const History: Route = { load: async () => (await import('../screens/HistoryTab')).HistoryTab }
const { EarnPointsOld, ...points } = pointRoutes
const { Notification } = notificationRoutes
const { Account, ...account } = accountRoutes

/** The features' screens, by the navigator that shows them. Screens are opened with "@/features/navigation". */
export const routes = {
  splash: { Splash: {} },
  signIn: signInRoutes,
  login: loginRoutes,
  tabs: { Home, History, EarnPointsOld, Notification, Account },
  main: {
    Main: {},
    ...orders,
    ...points,
    ...notificationRoutes,
    ...account,
    ...signedInRoutes,
    ...generalRoutes,
    ...mediaRoutes,
    ...moduleRoutes,
    ...giftRoutes,
    ...giftOrderRoutes,
    ...addressRoutes,
    ...supportRoutes,
    ...callRoutes,
    ...cleaningRoutes,
    ...campaignRoutes,
    ...gameRoutes,
    ...reviewRoutes,
    ...galleryRoutes,
  },
  address: addressFlowRoutes,
  addressScreens: addressListRoutes,
  call: ringingRoutes,
} satisfies Record<string, Routes>

/** The first inner screen of the sign-in. A customer who has signed in on this phone before is greeted by name. */
export const firstLoginRoute = (hasCustomerPhoneNumber: boolean | undefined) =>
  hasCustomerPhoneNumber ? 'LoginWithProfile' : 'FirstLogin'
