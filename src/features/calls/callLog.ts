import { LoggerWSInfo } from '@/foundation/logging/logger'
import { eventsTracker } from '@/foundation/logging/tracker'

const TAG = 'AUDIO_CALL_LOGGER'

/** The customer's account at the exchange; modules may put it into what they tell. */
const ACCOUNT = ['password', 'secret', 'profile', 'subscriber']

/** Records how a call went. `screen` says where the customer found the number; the module may say it better. */
export function logCall(screen: string | undefined, record: object = {}): void {
  const told = Object.entries({ screen, ...record }).filter(([name]) => !ACCOUNT.includes(name))
  const result = Object.fromEntries(told)
  eventsTracker.track(TAG, result)
  LoggerWSInfo(TAG, 'CALL_RESULT', JSON.stringify(result))
}
