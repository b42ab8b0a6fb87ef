const HOUR = 3_600_000
export const DAY = 24 * HOUR

/** A moment as the services write it: local time of Viet Nam, without a zone. */
export const localTime = (time: number): string => new Date(time + 7 * HOUR).toISOString().slice(0, 19)

/** Moves a moment into the opening hours of the same day. What was earlier stays earlier. */
export function whileOpen(time: number): number {
  const days = (time + 7 * HOUR) / DAY
  const day = Math.floor(days)
  const minutes = Math.floor((days - day) * 12 * 60) + ((day * 37) % 60)
  return day * DAY + HOUR + minutes * 60_000
}
