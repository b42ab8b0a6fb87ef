/** Keeps the way in which the back-end reaches this phone in line with what the customer allows. */
import { permission } from '@/device/permission'
import { setNotificationsHandler, tokenChange } from '@/device/push/registration'
import { subscribeNotify } from '@/features/customer/requests/pushSubscription'
import { dispatch } from '@/features/store'
import { LoggerWSInfo } from '@/foundation/logging/logger'
import { reasonOf } from '@/foundation/logging/reasonOf'
import { getAccessApp, getAppSettings } from '@/foundation/storage/records'
import { sleep } from '@/foundation/utils/timers'
import { settingNotifi } from './requests/notifications'

/** In ms. Without a connection a push service may never answer; notifications then come over the socket. */
const TIME_LIMIT = 10_000

let lastRun: Promise<unknown> = Promise.resolve()

/** One run after the other: the last one to end has then seen the newest permission and token. */
function inTurn<Result>(run: () => Promise<Result>): Promise<Result> {
  const result = lastRun.then(run)
  lastRun = result.catch(() => {})
  return result
}

const tellBackEnd = async () => Boolean(getAccessApp().access_token && (await subscribeNotify()))

/**
 * Registers with the push service, and subscribes when that changes how the phone is reached. Gives false when the
 * back-end doesn't know it yet.
 */
export const subscribe = (): Promise<boolean> =>
  inTurn(async () => {
    const setUp = setNotificationsHandler()
    const isLate = await Promise.race([setUp.then(() => false), sleep(TIME_LIMIT).then(() => true)])
    if (isLate) void setUp.then(subscribe)
    return tellBackEnd()
  })

tokenChange.run = () => void inTurn(tellBackEnd)

/** At the start, and whenever the customer comes back: the permission may have been changed in the phone's settings. */
export async function handleSubscribeNotify(): Promise<void> {
  const TAG = 'handleSubscribeNotify'
  try {
    const isAllowed = (await permission.checkStatusNotifi()) === permission.RESULTS.GRANTED
    const { subscriberType } = getAppSettings()
    LoggerWSInfo(TAG, isAllowed, subscriberType === 'SUB_FB', subscriberType)
    // The setting belongs to a customer, so somebody has to be signed in.
    if (getAccessApp().access_token) void dispatch(settingNotifi(isAllowed, true))
    await subscribe()
  } catch (error) {
    LoggerWSInfo(TAG, 'error', reasonOf(error))
  }
}

/** Called at the sign-out: the next customer's subscription must not wait for this one's. */
export function endSubscription(): void {
  lastRun = Promise.resolve()
}
