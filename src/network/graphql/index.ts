/**
 * Every operation that the app sends, as two tables. Callers choose a document by its key here; the request
 * carries the operation name written in the document, which often differs. The downloaded feature modules get
 * both tables whole, so a document that no screen of the app sends is still in use.
 */
import { addressesMutations, addressesQueries } from './documents/addresses'
import { appSettingsMutations, appSettingsQueries } from './documents/appSettings'
import { bannersQueries } from './documents/banners'
import { callCenterMutations, callCenterQueries } from './documents/callCenter'
import { campaignsMutations, campaignsQueries } from './documents/campaigns'
import { cleaningMutations, cleaningQueries } from './documents/cleaning'
import { customerMutations, customerQueries } from './documents/customer'
import { giftsMutations, giftsQueries } from './documents/gifts'
import { mapsQueries } from './documents/maps'
import { notificationsMutations, notificationsQueries } from './documents/notifications'
import { offerPreferencesMutations, offerPreferencesQueries } from './documents/offerPreferences'
import { ordersMutations, ordersQueries } from './documents/orders'
import { partnerAppsMutations, partnerAppsQueries } from './documents/partnerApps'
import { partnerGamesQueries } from './documents/partnerGames'
import { pointsMutations, pointsQueries } from './documents/points'
import { popupsMutations, popupsQueries } from './documents/popups'
import { reviewsMutations, reviewsQueries } from './documents/reviews'
import { rewardProgramsMutations, rewardProgramsQueries } from './documents/rewardPrograms'
import { signInMutations, signInQueries } from './documents/signIn'
import { supportMutations, supportQueries } from './documents/support'
import { warrantyMutations, warrantyQueries } from './documents/warranty'
import { wheelMutations, wheelQueries } from './documents/wheel'
import { documentTable } from './documentTable'

export const mutations = documentTable({
  ...signInMutations,
  ...partnerAppsMutations,
  ...customerMutations,
  ...addressesMutations,
  ...appSettingsMutations,
  ...offerPreferencesMutations,
  ...callCenterMutations,
  ...pointsMutations,
  ...notificationsMutations,
  ...popupsMutations,
  ...giftsMutations,
  ...rewardProgramsMutations,
  ...campaignsMutations,
  ...wheelMutations,
  ...ordersMutations,
  ...cleaningMutations,
  ...warrantyMutations,
  ...supportMutations,
  ...reviewsMutations,
})

export const queries = documentTable({
  ...signInQueries,
  ...partnerAppsQueries,
  ...customerQueries,
  ...addressesQueries,
  ...appSettingsQueries,
  ...offerPreferencesQueries,
  ...callCenterQueries,
  ...pointsQueries,
  ...notificationsQueries,
  ...popupsQueries,
  ...giftsQueries,
  ...rewardProgramsQueries,
  ...campaignsQueries,
  ...wheelQueries,
  ...partnerGamesQueries,
  ...ordersQueries,
  ...cleaningQueries,
  ...warrantyQueries,
  ...supportQueries,
  ...reviewsQueries,
  ...mapsQueries,
  ...bannersQueries,
})
