import { type Ending, endingOf, openOutcome } from './endings'
import { toCustomError } from './failures'

/** After these the server may have done what it was asked to do. */
const UNCERTAIN: readonly Ending[] = ['empty', 'lost', 'open']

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
      throw answered ?? openOutcome(toCustomError(failure), endingOf(failure) === 'refused')
    })

  const earlier = unanswered.get(about)
  const found = earlier?.session === session ? await lookUp(earlier.landed) : undefined
  unanswered.delete(about)
  if (found !== undefined) return found as Data
  try {
    return await send()
  } catch (failure) {
    const ending = endingOf(failure)
    if (!UNCERTAIN.includes(ending)) throw failure
    // Stays until the next try: a slow service may still be at work on this one.
    unanswered.set(about, { session, landed })
    // When the server can't be asked, the outcome is open. Only an empty answer keeps its own text, which doesn't say
    // that nothing was done.
    const arrived = await lookUp(landed, ending === 'empty' ? failure : undefined)
    if (arrived === undefined) throw failure
    unanswered.delete(about)
    return arrived as Data
  }
}
