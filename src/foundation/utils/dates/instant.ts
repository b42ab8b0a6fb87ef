/** The two steps behind every date text: read an instant, write it with a pattern. */
import dayjs from 'dayjs'

/** Milliseconds since the epoch, a date text (ISO 8601 and the like) or a date. */
export type DateValue = number | string | Date | null | undefined

/** What comes out: YYYY, MM, DD, HH, mm and ss are filled in, all else stands as written. */
export type Pattern = string

/** How a text is to be read: yyyy, mm, dd, hh, ii (minutes) and ss, in any letter case. */
export type Layout = string

export const DAY = 86_400_000

export const pad = (number: number): string | number => (number < 10 ? `0${number}` : number)

export function isValidDate(value: unknown): value is Date {
  return value instanceof Date && !Number.isNaN(value.getTime())
}

/** A missing value gives an invalid date, never today. */
export function readInstant(value: DateValue): Date {
  if (value instanceof Date) return value
  if (typeof value === 'number') return new Date(value)
  if (typeof value !== 'string') return new Date(Number.NaN)
  // Some services write milliseconds as text.
  return /^\d{13}$/.test(value) ? new Date(Number(value)) : dayjs(value).toDate()
}

/** Local time. Anything but a valid date gives an empty text. */
export function format(date: unknown, pattern: Pattern): string {
  if (!isValidDate(date)) return ''
  const parts: Record<string, string | number> = {
    YYYY: date.getFullYear(),
    MM: pad(date.getMonth() + 1),
    DD: pad(date.getDate()),
    HH: pad(date.getHours()),
    mm: pad(date.getMinutes()),
    ss: pad(date.getSeconds()),
  }
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, (token) => String(parts[token]))
}

/** Counts calendar days, so that two of them can be subtracted whatever the hour. */
export function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY
}
