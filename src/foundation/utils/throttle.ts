/**
 * Runs the first call of a burst at once and the last one `wait` ms after it was made; those between are dropped.
 * `stop` cancels the call that waits.
 */
export function throttle<Args extends unknown[]>(
  run: (...args: Args) => unknown,
  wait = 250,
  context?: unknown,
) {
  let lastRun: number | undefined
  let waiting: ReturnType<typeof setTimeout> | undefined

  const throttled = (...args: Args): void => {
    const now = Date.now()
    // An older call that still waits must not run after this newer one.
    clearTimeout(waiting)
    if (lastRun !== undefined && now < lastRun + wait) {
      waiting = setTimeout(() => {
        lastRun = now
        run.apply(context, args)
      }, wait)
    } else {
      lastRun = now
      run.apply(context, args)
    }
  }
  return Object.assign(throttled, { stop: () => clearTimeout(waiting) })
}
