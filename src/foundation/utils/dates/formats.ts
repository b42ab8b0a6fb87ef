/** Dates as screens write them. Each name is one pattern. */
import { type DateValue, format, type Pattern, pad, readInstant } from './instant'

const SHORT_WEEKDAYS = ['Chủ nhật', 'Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7']

const dateAs = (pattern: Pattern) => (date: unknown) => format(date, pattern)
const valueAs = (pattern: Pattern) => (value: DateValue) => format(readInstant(value), pattern)

export const formatDateDDMMYYYY = dateAs('DD/MM/YYYY')
export const formatDateYYYYMMDD = dateAs('YYYY-MM-DD')
export const formatYYYYMMDD = formatDateYYYYMMDD
export const formatDateFull = dateAs('HH:mm:ss DD/MM/YYYY')
export const formatDateFullWithHourFirst = formatDateFull
export const formatMMYYYY = dateAs('MM/YYYY')
export const formatDateMMYYYY = dateAs('Tháng MM năm YYYY')
export const getFormatDDMM = dateAs('DD/MM')

export const get_current_time = (date = new Date()) => format(date, 'HH:mm')
export const get_string_current_date_full = () => format(new Date(), 'DD/MM/YYYY HH:mm:ss')
export const convert_format_DDMMYY_currentDay = () => format(new Date(), 'DD/MM/YYYY')

export const convert_time_format = (value: DateValue, pattern: Pattern) => format(readInstant(value), pattern)
export const convert_time_ = convert_time_format
export const formatWith = convert_time_format
export const convert_moment_HH_MM = (value: DateValue, pattern: Pattern) =>
  format(readInstant(value), `HH:mm ${pattern}`)
export const convert_moment_HHhMM = valueAs('HHhmm')
export const convert_time_HHmm = convert_moment_HHhMM

export function convert_format_HHhMM(value: DateValue, separator?: string | null): string {
  return format(readInstant(value), ['HH', 'mm'].join(separator || 'h'))
}

export function convert_format_HHhMMss(value: DateValue, separator?: string | null): string {
  return format(readInstant(value), separator ? ['HH', 'mm', 'ss'].join(separator) : 'HHhmmmsss')
}

/** A date without a weekday counts as a Saturday. */
export function get_display_day_of_week(date = new Date()): string {
  return SHORT_WEEKDAYS[date.getDay()] ?? 'Thứ 7'
}

/** "Thứ 2, 5/8/2024" */
export function convert_day_DDMM_YYYY(value: DateValue): string {
  const date = readInstant(value)
  return format(date, `${get_display_day_of_week(date)}, ${date.getDate()}/${date.getMonth() + 1}/YYYY`)
}

/** Local time with its zone, as the back-end's services in C# write it. */
export function convertJStoCwithString(date = new Date()): string {
  const offset = -date.getTimezoneOffset()
  const hours = pad(Math.floor(Math.abs(offset) / 60))
  const zone = `${offset > 0 ? '+' : '-'}${hours}:${pad(Math.abs(offset) % 60)}`
  const fraction = `${String(date.getMilliseconds()).padStart(3, '0')}000`
  return format(date, `YYYY-MM-DDTHH:mm:ss.${fraction}${zone}`)
}
