/** How many notifications the customer hasn't seen: on the app's icon, and on the tab of the notifications. */
import { service } from '@/foundation/services'
import { debounce } from '@/foundation/utils/debounce'
import { isNumber } from '@/foundation/utils/validate'
import { currentSession } from '@/network/session'
import { deviceInfo } from '@/platform/deviceInfo'
import { notifications } from '@/platform/notifications'
import { push } from '@/platform/push'

async function apply(count: unknown, session: number): Promise<void> {
  const badge = Number.parseInt(String(count), 10)
  // The count of a customer who has signed out says nothing about the next one.
  if (Number.isNaN(badge) || session !== currentSession()) return
  service('store').dispatch({ type: 'SET_COUNT_NOTIFI', totalAllNotify: badge })
  try {
    await push.setBadge(badge)
    if (badge === 0 && deviceInfo.os === 'android') await notifications.cancelAll()
  } catch {
    // Some home screens show no badges.
  }
}

const applyLast = debounce(apply, 500)

/** Counts arrive in bursts, from pushes and from the server; the last one of a burst is shown. */
export const setBadgeApp = (count: unknown = 0): void => applyLast(count, currentSession())

export async function getBadgeApp(): Promise<number> {
  try {
    const badge: unknown = await push.getBadge()
    return isNumber(badge) ? badge : 0
  } catch {
    return 0
  }
}
