/** Reading date texts with a layout, and checking dates. */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { DAY, type DateValue, format, isValidDate, type Layout, type Pattern, readInstant } from './instant'

dayjs.extend(customParseFormat)

declare global {
  interface String {
    /** Reads the text as a local time; parts that the layout doesn't name are those of the clock. */
    toDate(layout?: Layout | null): Date | ''
  }
}

function readWithLayout(text: string, layout?: Layout | null): Date | '' {
  if (layout === null || layout === undefined) return ''
  const split = (source: string) => source.replace(/[^a-z\d]/gi, '-').split('-')
  const names = split(layout.toLowerCase())
  const parts = split(text)
  const read = (name: string, current: number) =>
    names.includes(name) ? Number.parseInt(parts[names.indexOf(name)], 10) : current
  const now = new Date()
  return new Date(
    read('yyyy', now.getFullYear()),
    read('mm', now.getMonth() + 1) - 1,
    read('dd', now.getDate()),
    read('hh', now.getHours()),
    read('ii', now.getMinutes()),
    read('ss', now.getSeconds()),
  )
}

// Feature modules call it on their texts, so it has to be there for every text.
Object.defineProperty(String.prototype, 'toDate', {
  value(this: string, layout?: Layout | null) {
    return readWithLayout(String(this), layout)
  },
  configurable: true,
  writable: true,
})

/**
 * A date for texts such as "2024-12-25T08:30:00Z", whose zone is ignored: the time counts as local.
 * Texts without "-", "T" and "Z" come back as text, which the formats below leave empty.
 */
export function convert_string_to_date(
  text: string | null | undefined,
  layout?: Layout | null,
): Date | string | null | undefined {
  if (!text) return text
  if (!/[-ZT]/.test(text)) return dayjs(text, layout ?? undefined).format()
  return text.replace('T', ' ').replace('Z', '').toDate(layout?.replace('T', ' '))
}

/** Without a layout the text has to say by itself what it means. */
function textAs(pattern: Pattern) {
  return (text: string | null | undefined, layout?: Layout | null) =>
    format(layout ? convert_string_to_date(text, layout) : readInstant(text), pattern)
}

export const convertToDDMMYYYY = textAs('DD - MM - YYYY')
export const convert_format_DDMMYY = textAs('DD/MM/YYYY')
export const convert_format_DDMM = textAs('DD/MM')
export const convert_format_YYMMDD = textAs('YYYY/MM/DD')
export const convert_format_DateFull = textAs('DD/MM/YYYY HH:mm:ss')
export const convert_format_HHMM = (text: string | null | undefined) => textAs("HHhmm'")(text)

export const convertStringToObjectDate = (value: DateValue) => readInstant(value)

export function checkValidTime(value: unknown): boolean {
  return isValidDate(readInstant(value as DateValue))
}

/** Whether "25/12/2024 08:30" has passed. Rejects a text without a time. */
export async function checkExpriedTime(text: string): Promise<boolean> {
  const [day, time] = text.split(' ')
  if (!time) throw new Error('The text has no time part.')
  const [date, month, year] = day.split('/').map(Number)
  const [hours, minutes] = time.split(':').map(Number)
  return new Date(year, month - 1, date, hours, minutes).getTime() < Date.now()
}

export function compareTimeCurrent(seconds: number): boolean {
  return seconds >= Math.floor(Date.now() / 1000)
}

/** Whether `a` is not earlier than `b`. An invalid date is never earlier; a missing one gives false. */
export function compareSameOrBeforeWith2Day(a: DateValue, b: DateValue): boolean {
  if (a === null || a === undefined || b === null || b === undefined) return false
  return !(readInstant(a).getTime() < readInstant(b).getTime())
}

/** Whole days from `b` to `a`. */
export function calculateDifferenceDate(a: DateValue, b: DateValue): number | '' {
  const days = Math.floor((readInstant(a).getTime() - readInstant(b).getTime()) / DAY)
  return Number.isNaN(days) ? '' : days
}
