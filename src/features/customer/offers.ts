/** For the lists in which customers tick the offers that they want: product groups, and times to be contacted. */
import type { OfferProduct, OfferTime } from './state/userReducer'

/** The id of the group "other products", for which customers write in their own words what they mean. */
export const OWN_WORDS = 0
/** For every other group the server insists on a text as well, but never uses it. */
export const NO_WORDS = 'string'

/** Choices that were loaded without the list of all groups have only `productGroupID`. */
export const productId = ({ interestedProductID, productGroupID }: OfferProduct) =>
  interestedProductID ?? productGroupID
export const timeId = ({ notificationTimeID }: OfferTime) => notificationTimeID

/** What the customer has written for "other products". */
export const ownWordsOf = ({ ccmProductGroupCustomerResponse: saved, productGroupOthers }: OfferProduct) =>
  productGroupOthers ?? saved?.productGroupOthers ?? ''

/** The list without the item, or with it at the end. */
export function toggle<Item>(list: readonly Item[], item: Item, idOf: (item: Item) => unknown): Item[] {
  const place = list.findIndex((other) => idOf(other) === idOf(item))
  return place < 0 ? [...list, item] : list.filter((_, index) => index !== place)
}

type Lists<Item> = { before: readonly Item[] | null; after: readonly Item[] | null }

/** `after` is null until the customer's choices are loaded. Until then nothing has changed. */
function compare<Item>({ before, after }: Lists<Item>, isSame: (one: Item, other: Item) => boolean) {
  if (!after) return { added: [], removed: [] }
  const without = (list: readonly Item[], others: readonly Item[]) =>
    list.filter((item) => !others.some((other) => isSame(item, other)))
  return { added: without(after, before ?? []), removed: without(before ?? [], after) }
}

/** When the customer only rewrites their own words, the old ones count as removed and the new ones as added. */
export const compareArrayProducts = (lists: Lists<OfferProduct>) =>
  compare(
    lists,
    (one, other) =>
      productId(one) === productId(other) &&
      (productId(one) !== OWN_WORDS || ownWordsOf(one) === ownWordsOf(other)),
  )

export const compareArrayTimes = (lists: Lists<OfferTime>) =>
  compare(lists, (one, other) => timeId(one) === timeId(other))

const clock = (time?: string | null) => {
  const text = time ?? ''
  return text.slice(0, Math.max(text.lastIndexOf(':'), 0))
}

/** "08:00 - 12:00" */
export const formatOfferTime = ({ timeFrom, timeTo }: OfferTime) => `${clock(timeFrom)} - ${clock(timeTo)}`
