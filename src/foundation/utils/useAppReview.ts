import { getItem, setItem } from '@/foundation/storage/items'
import { storeReview } from '@/platform/storeReview'
import { DAY } from './dates/instant'

const LAST_REQUEST = 'IN_APP_REVIEW'
const DAYS_BETWEEN = 30

/** Asks for a rating in the store, at most once in 30 days. Not a hook: call it after a success. */
export async function useAppReview(): Promise<void> {
  const last = new Date(getItem(LAST_REQUEST) ?? Number.NaN).getTime()
  const days = Math.ceil(Math.abs(Date.now() - last) / DAY)
  if (days <= DAYS_BETWEEN) return
  setItem(LAST_REQUEST, new Date().toString())
  await storeReview.request()
}
