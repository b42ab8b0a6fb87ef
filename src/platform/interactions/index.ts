/**
 * What waits longer than this runs all the same. Short, for Chrome counts itself as busy long after a touch, and
 * every loader and alert that follows a tap would come and go that much later.
 */
const LONGEST_WAIT = 50

/** Runs work once running animations and touches leave time for it. Gives the way to call it off. */
export function runAfterInteractions(work: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const id = requestIdleCallback(() => work(), { timeout: LONGEST_WAIT })
    return () => cancelIdleCallback(id)
  }
  const id = setTimeout(work, 0)
  return () => clearTimeout(id)
}
