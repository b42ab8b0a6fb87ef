/** Completes after this many milliseconds. */
export const sleep = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms))

/** One turn of the event loop. */
export const nextTick = (): Promise<void> => sleep(0)

/** Reads a delay as the HTTP header Retry-After gives it: seconds, or the date until which to wait. */
export function getMillisToSleep(retryAfter: number | string | Date): number {
  const seconds = retryAfter instanceof Date || retryAfter === '' ? Number.NaN : Number(retryAfter)
  if (!Number.isNaN(seconds)) return Math.round(seconds * 1000)
  return Math.max(0, new Date(retryAfter).getTime() - Date.now()) || 0
}

/** A plain record: made directly or read from JSON, not a list, a date, an error or an instance of a class. */
export function isObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value)
  // Records of another frame have another Object.prototype, but nothing above it either.
  return prototype === null || Object.getPrototypeOf(prototype) === null
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

/** The time since `start`, such as "120ms". */
export const getTimeMSString = (start: number): string => `${Math.round(Date.now() - start)}ms`
