/** What the customer has ticked of product groups and contact times. */
import type { OfferProduct, OfferTime } from './state/userReducer'

/** The group for products in the customer's own words. */
export const OWN_WORDS = 0
/** The server wants a text for each of the others too, and reads none. */
export const NO_WORDS = 'string'

/** Choices that were loaded without the groups on offer have only the second field. */
export const productId = ({ interestedProductID, productGroupID }: OfferProduct) =>
  interestedProductID ?? productGroupID
export const timeId = ({ notificationTimeID }: OfferTime) => notificationTimeID

/** The customer's own words for products that no group names. */
export const ownWordsOf = ({ ccmProductGroupCustomerResponse: saved, productGroupOthers }: OfferProduct) =>
  productGroupOthers ?? saved?.productGroupOthers ?? ''

/** The list without the item, or with it at the end. */
export function toggle<Item>(list: readonly Item[], item: Item, idOf: (item: Item) => unknown): Item[] {
  const place = list.findIndex((other) => idOf(other) === idOf(item))
  return place < 0 ? [...list, item] : list.filter((_, index) => index !== place)
}

type Lists<Item> = { before: readonly Item[] | null; after: readonly Item[] | null }

/** Without an `after` nobody has loaded the choice, and so nothing of it has changed. */
function compare<Item>({ before, after }: Lists<Item>, isSame: (one: Item, other: Item) => boolean) {
  if (!after) return { added: [], removed: [] }
  const without = (list: readonly Item[], others: readonly Item[]) =>
    list.filter((item) => !others.some((other) => isSame(item, other)))
  return { added: without(after, before ?? []), removed: without(before ?? [], after) }
}

/** Other words for the group of own words make one removal and one addition. */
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
