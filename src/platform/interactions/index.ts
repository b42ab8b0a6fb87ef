/** What waits longer than this runs although the app is still busy. */
const LONGEST_WAIT = 500

/** Runs work once running animations and touches leave time for it. Gives the way to call it off. */
export function runAfterInteractions(work: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const id = requestIdleCallback(() => work(), { timeout: LONGEST_WAIT })
    return () => cancelIdleCallback(id)
  }
  const id = setTimeout(work, 0)
  return () => clearTimeout(id)
}
