/** The clock, calendar days and durations. */
import { DAY, type DateValue, dayNumber, format, isValidDate, pad, readInstant } from './instant'

export const valueOfWeek = {
  SUNDAY: 0,
  MONDAY: 1,
  TUESDAY: 2,
  WEDNESDAY: 3,
  THURSDAY: 4,
  FRIDAY: 5,
  SATURDAY: 6,
} as const

export const MMDDYYYY = 'mm/dd/yyyy'

export const get_current_day = () => new Date()

export const getTimestamp = (date = new Date()) => date.getTime()

/** The wall clock in milliseconds: what UTC would be if its clocks showed the local time. */
export function getmiliseconds(date: Date): number {
  return date.getTime() - date.getTimezoneOffset() * 60_000
}

export const getTimePrev = (days: number) => new Date(Date.now() - days * DAY)

/** The day of the month; today's for a value that can't be read. */
export function getDateOfMonthWithMilisecond(milliseconds: unknown): number {
  const date = new Date(typeof milliseconds === 'number' ? milliseconds : Date.now())
  return (isValidDate(date) ? date : new Date()).getDate()
}

/** Days until the campaign of 8 September 2024; zero or less since then. */
export function checkDaysUntilTarget(): number {
  return Math.ceil((Date.UTC(2024, 8, 8) - Date.now()) / DAY)
}

/** Calendar days from today; 0 for a value that can't be read. */
export function getExpriedDay(value: DateValue): number {
  const date = readInstant(value)
  return isValidDate(date) ? dayNumber(date) - dayNumber(new Date()) : 0
}

type Duration = { d: number; h: number; m: number; s: number }

/** The whole duration in one unit, or split into days, hours, minutes and seconds without a unit. */
export function convertMiliseconds(milliseconds: number, unit: keyof Duration): number
export function convertMiliseconds(milliseconds: number, unit?: string): Duration
export function convertMiliseconds(milliseconds: number, unit?: string): number | Duration {
  const s = Math.floor(milliseconds / 1000)
  const m = Math.floor(s / 60)
  const h = Math.floor(m / 60)
  const d = Math.floor(h / 24)
  const whole: Record<string, number> = { d, h, m, s }
  return whole[unit ?? ''] ?? { d, h: h % 24, m: m % 60, s: s % 60 }
}

/** "01:02:05"; the hours go on after 99. */
export function secondsToTime(seconds: number): string {
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) => pad(Math.floor(part))).join(':')
}

/** Today and the six days before it, newest first. */
export function get7Days(): string {
  const today = new Date()
  const daysAgo = (days: number) => new Date(today.getFullYear(), today.getMonth(), today.getDate() - days)
  return [0, 1, 2, 3, 4, 5, 6].map((days) => format(daysAgo(days), 'DD/MM/YYYY')).join(',')
}
