import { wasNeverSent } from '@/network/status'
import { openOutcome, toCustomError, wasAnswered, wasRefused } from './failures'

/** Thrown inside a request whose answer is no longer wanted. */
export const NOT_AWAITED = new Error('Nobody waits for this answer any more')

/** Tries that got no answer, by what they were about. `landed` looks at the server whether the try has arrived. */
const unanswered = new Map<string, { session: number; landed: () => Promise<unknown> }>()

/**
 * Sends a request that changes something, so that the change is made only once, also when the answer to the first try
 * gets lost.
 */
export async function sendOnce<Data>(
  about: string,
  session: number,
  send: () => Promise<Data>,
  landed: () => Promise<Data | undefined>,
): Promise<Data> {
  const lookUp = (look: () => Promise<unknown>, answered?: unknown) =>
    look().catch((failure) => {
      throw answered ?? openOutcome(toCustomError(failure))
    })

  const earlier = unanswered.get(about)
  const found = earlier?.session === session ? await lookUp(earlier.landed) : undefined
  unanswered.delete(about)
  if (found !== undefined) return found as Data
  try {
    return await send()
  } catch (failure) {
    if (failure === NOT_AWAITED || wasNeverSent(failure) || wasRefused(failure)) throw failure
    // Stays until the next try: a slow service may still be at work on this one.
    unanswered.set(about, { session, landed })
    // When the server can't be asked, the outcome is open. Only an empty answer keeps its own text, which doesn't say
    // that nothing was done.
    const arrived = await lookUp(landed, wasAnswered(failure) ? failure : undefined)
    if (arrived === undefined) throw failure
    unanswered.delete(about)
    return arrived as Data
  }
}
