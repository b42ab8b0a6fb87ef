import { sealedTexts } from '../browser/vault'
import type { AsyncStore } from './types'

/**
 * These items lie in the browser's database, and not in its local storage like those of the fast store: among them are
 * the scripts of feature modules, which would fill the few megabytes that the customer's sign-in needs.
 */
const AREA = 'older/'

export const asyncStore: AsyncStore = {
  getAllKeys: async () =>
    (await sealedTexts.places()).flatMap((place) => (place.startsWith(AREA) ? place.slice(AREA.length) : [])),
  getItem: (key) => sealedTexts.get(AREA + key),
  setItem: (key, value) => sealedTexts.set(AREA + key, value),
  removeItem: (key) => sealedTexts.delete(AREA + key),
}
