import { constants } from '@/foundation/constants/app'
import { hasLogService, postToLogService } from '@/krv-sdk/metric/posting'
import { stringifyRedacted } from '@/krv-sdk/metric/redact'
import { getTOTP } from './totp'

const GUEST = 'GUEST'

let userId = GUEST
let settings: Record<string, unknown> = {}

async function post(eventName: string, properties: object): Promise<void> {
  const event = { ...settings, userId, eventName, properties, time: Date.now() }
  try {
    await postToLogService('/api/v1/track/events', (await getTOTP()) ?? '', stringifyRedacted(event) ?? '')
  } catch {
    // An event that gets lost isn't sent again.
  }
}

/** Records what customers do in the app, for the group's own statistics. */
export const eventsTracker = {
  /** `common` goes with every later event. */
  init(id: string, common: Record<string, unknown>): void {
    userId = id || GUEST
    settings = common
  },
  setUserId(id: string): void {
    userId = id || GUEST
  },
  reset(): void {
    userId = GUEST
  },
  /** Returns at once and never fails. Development and staging builds send nothing. */
  track(eventName: string, properties: object = {}): void {
    if (constants.ISDEV || constants.ISSTAGING || !hasLogService()) return
    void post(eventName, properties)
  },
}
