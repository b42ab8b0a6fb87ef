/** Three labels of the general helpers. */
import { get_display_day_of_week } from './formats'
import { type DateValue, format, readInstant } from './instant'

/** "Thứ 2 (5/8)" */
export function getDateDay(value: DateValue): string {
  const date = readInstant(value)
  return format(date, `${get_display_day_of_week(date)} (${date.getDate()}/${date.getMonth() + 1})`)
}

/** Without leading zeros: "9:5" for five past nine. */
export function getTimeOfDate(value: DateValue): string {
  const date = readInstant(value)
  return format(date, `${date.getHours()}:${date.getMinutes()}`)
}

/** The day without, the month with a leading zero: "5/08/2024". */
export function getFullDate(value: DateValue): string {
  const date = readInstant(value)
  return format(date, `${date.getDate()}/MM/YYYY`)
}
