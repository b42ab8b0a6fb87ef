import type { Taps } from './types'

export const taps: Taps = {
  /**
   * A busy page finds out what lies below the finger only when it gets to the tap, up to a second later. By then the
   * cover may be gone.
   */
  ignoreOn(cover, time) {
    const screen = (cover as HTMLElement | null)?.parentElement
    // The clock of events tells when the finger was there.
    const end = performance.now() + time
    // A finger that came down on the cover may be lifted when that is gone, and would press what lies below.
    let hasBegunEarly = false
    function begin(event: PointerEvent): void {
      hasBegunEarly = event.timeStamp < end
    }
    function ignore(event: MouseEvent): void {
      // A press by keyboard or screen reader goes to what has the focus, wherever it lies. It counts no clicks.
      if (event.detail > 0 && (hasBegunEarly || event.timeStamp < end)) event.stopPropagation()
    }
    const listeners = new AbortController()
    const options = { signal: listeners.signal, capture: true }
    screen?.addEventListener('pointerdown', begin, options)
    screen?.addEventListener('click', ignore, options)
    return () => listeners.abort()
  },
}
