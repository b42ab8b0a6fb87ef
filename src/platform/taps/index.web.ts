import type { Taps } from './types'

/** By the clock of events, which tell when the finger was there. */
let end = 0

/**
 * A busy page finds out what lies below the finger only when it gets to the tap, up to a second later. By then something
 * else may lie there, and what covered it may be gone.
 */
function catchEarlier(event: MouseEvent): void {
  // A press by keyboard or screen reader goes to what has the focus, wherever it lies. It counts no clicks.
  if (event.detail === 0 || event.timeStamp >= end) return
  event.stopPropagation()
  event.preventDefault()
}

export const taps: Taps = {
  ignoreFor(time) {
    end = performance.now() + time
    addEventListener('click', catchEarlier, true)
  },
}
