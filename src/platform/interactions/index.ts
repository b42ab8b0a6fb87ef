/**
 * In ms. Work that has waited so long runs in any case. The limit is short because Chrome counts as busy long after a
 * touch, which would delay every loader and alert after a tap.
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
