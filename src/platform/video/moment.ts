/** In ms; a film that can't be read mustn't hold the others up. */
export const LONGEST_WAIT = 15_000

/** Seconds into a film of `duration` seconds. Films that a browser has just recorded don't know how long they are. */
export function momentWithin(duration: number, time: number): number {
  return Number.isFinite(duration) ? Math.min(time / 1000, duration * 0.9) : 0
}
