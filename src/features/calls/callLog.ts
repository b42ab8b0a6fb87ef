import { LoggerWSInfo } from '@/foundation/logging/logger'
import { eventsTracker } from '@/foundation/logging/tracker'

const TAG = 'AUDIO_CALL_LOGGER'

/**
 * Fields with the customer's account at the telephone exchange. The call module may pass them; no log may hold them.
 */
const ACCOUNT = ['password', 'secret', 'profile', 'subscriber']

/**
 * Logs how a call went. `screen` says where the customer found the number, unless the module's record says it itself.
 */
export function logCall(screen: string | undefined, record: object = {}): void {
  const facts = Object.entries({ screen, ...record }).filter(([name]) => !ACCOUNT.includes(name))
  const result = Object.fromEntries(facts)
  eventsTracker.track(TAG, result)
  LoggerWSInfo(TAG, 'CALL_RESULT', JSON.stringify(result))
}
