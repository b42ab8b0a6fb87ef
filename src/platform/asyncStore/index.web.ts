import { sealedTexts } from '../browser/vault'
import type { AsyncStore } from './types'

/**
 * Not in the fast store: the scripts of feature modules lie here, and would fill the few megabytes in which the
 * customer's sign-in has to find room.
 */
const AREA = 'older/'

export const asyncStore: AsyncStore = {
  getAllKeys: async () =>
    (await sealedTexts.places()).flatMap((place) => (place.startsWith(AREA) ? place.slice(AREA.length) : [])),
  getItem: (key) => sealedTexts.get(AREA + key),
  setItem: (key, value) => sealedTexts.set(AREA + key, value),
  removeItem: (key) => sealedTexts.delete(AREA + key),
}
