/** The texts of all operations. They load with the client, which alone reads them: no first screen needs them. */
import type { DocumentNode } from 'graphql'
import { parse } from 'graphql/language/parser'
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
import type { GraphqlDocument } from './documentTypes'

const mutations = {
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
}

const queries = {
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
}

export type Mutations = typeof mutations
export type Queries = typeof queries

export const texts: Record<GraphqlDocument['table'], Record<string, string>> = { mutations, queries }

/** By text, so that keys with the same text share one document, and with it the client's caches. */
const parsed = new Map<string, DocumentNode>()

/** Parses a text when it is first sent: most visits need few of them. Parsed documents pass through. */
export function parsedDocument(document: GraphqlDocument | DocumentNode): DocumentNode {
  if ('definitions' in document) return document
  const text = texts[document.table][document.key]
  if (!text) throw new Error(`There is no document "${document.key}" among the ${document.table}`)
  const known = parsed.get(text) ?? parse(text, { noLocation: true })
  parsed.set(text, known)
  return known
}

/** A table for feature modules, which list its keys and read the documents themselves. Each is parsed when it is read. */
export function documentsOf(table: GraphqlDocument['table']): Readonly<Record<string, DocumentNode>> {
  const documents = {}
  for (const key of Object.keys(texts[table]))
    Object.defineProperty(documents, key, { enumerable: true, get: () => parsedDocument({ table, key }) })
  return documents
}
