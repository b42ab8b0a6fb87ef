/**
 * A birth date is a calendar day that is stored as a time. The app's forms store midnight UTC, the server midnight in
 * Vietnam. Both lie on the right day in Vietnam, so dates are always read in Vietnamese time, wherever the phone is.
 */
const VIETNAM_OFFSET = 7 * 3_600_000

/** All that the server sends for a missing date. The last one is midnight in Vietnam on 1 January 1970. */
const NO_DATE: readonly unknown[] = [null, undefined, '', -1, -VIETNAM_OFFSET]

export type Day = { year: number; month: number; day: number }

export const FIRST_YEAR = 1924
export const LAST_YEAR = 2014

export const toMilliseconds = ({ year, month, day }: Day) => Date.UTC(year, month - 1, day)

/** Reads milliseconds, as a number or as text, and dates such as "1992-06-18T00:00:00". */
export function readBirthday(value: unknown): number | undefined {
  const written = /^(\d{4})-(\d{2})-(\d{2})/.exec(String(value))
  if (written) {
    const [year, month, day] = written.slice(1).map(Number)
    return toMilliseconds({ year, month, day })
  }
  const time = typeof value === 'string' && value.trim() ? Number(value) : value
  return NO_DATE.includes(time) || !Number.isFinite(time) ? undefined : Number(time)
}

export function toDay(time: number): Day {
  const date = new Date(time + VIETNAM_OFFSET)
  return { year: date.getUTCFullYear(), month: date.getUTCMonth() + 1, day: date.getUTCDate() }
}

/** "17 / 05 / 2000" */
export function formatBirthday(time: number): string {
  const { year, month, day } = toDay(time)
  return [day, month, year].map((part) => String(part).padStart(2, '0')).join(' / ')
}

export const daysIn = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate()
