/** A function that runs once for a burst of calls. */
export type Debounced<Args extends unknown[]> = ((this: unknown, ...args: Args) => void) & {
  /** Cancels the run that waits. With `immediate` the next call doesn't run either: the quiet period isn't over. */
  stop(): void
}

/** Runs `wait` ms after the last call of a burst; with `immediate` at the first call instead. */
export function debounce<Args extends unknown[]>(
  run: (this: unknown, ...args: Args) => unknown,
  wait: number,
  immediate = false,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined
  function debounced(this: unknown, ...args: Args) {
    const isFirst = timer === undefined
    clearTimeout(timer)
    timer = setTimeout(() => {
      timer = undefined
      if (!immediate) run.apply(this, args)
    }, wait)
    if (immediate && isFirst) run.apply(this, args)
  }
  return Object.assign(debounced, { stop: () => clearTimeout(timer) })
}
