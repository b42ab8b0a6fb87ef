import { useRef } from 'react'

/** Runs a press unless it follows the last one by less than `wait` ms. */
export function useFirstPress(wait = 500): (press: (() => void) | undefined) => void {
  const last = useRef(Number.NEGATIVE_INFINITY)
  return (press) => {
    const now = performance.now()
    if (now - last.current < wait) return
    last.current = now
    press?.()
  }
}
