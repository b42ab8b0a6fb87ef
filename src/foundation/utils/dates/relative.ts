/** Dates as seen from today. */
import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { getmiliseconds } from './clock'
import { type DateValue, dayNumber, format, isValidDate, readInstant } from './instant'
import { convertToDDMMYYYY } from './read'

dayjs.extend(relativeTime)

const LONG_WEEKDAYS = ['Chủ Nhật', 'Thứ Hai', 'Thứ Ba', 'Thứ Tư', 'Thứ Năm', 'Thứ Sáu', 'Thứ Bảy']

/** In English, for feature modules; screens use the Vietnamese texts below. */
export function timeFormat(value: DateValue): string {
  const date = readInstant(value)
  return isValidDate(date) ? dayjs(date).fromNow() : ''
}

/** "Hôm nay (05/08)", "Ngày mai (06/08)", else the weekday. */
export function formatDateWithDayOfWeek(text: unknown): string {
  const date = readInstant(typeof text === 'string' ? text : undefined)
  if (!isValidDate(date)) return ''
  const near = ['Hôm nay', 'Ngày mai'][dayNumber(date) - dayNumber(new Date())]
  return format(date, `${near ?? LONG_WEEKDAYS[date.getDay()]} (DD/MM)`)
}

/** "5 phút", "3 giờ", "Hôm qua 08:30", "05-08, 08:30" */
export function getDisplayTimeWithLongTime(value: DateValue): string {
  const date = readInstant(value)
  if (!isValidDate(date)) return ''
  const elapsed = getmiliseconds(new Date()) - getmiliseconds(date)
  const minutes = Math.floor(elapsed / 60_000)
  const seconds = Math.round((elapsed % 60_000) / 1000)
  const hours = Math.floor(minutes / 60)
  if (minutes < 0 || (minutes === 0 && seconds < 1)) return 'Bây giờ'
  if (minutes === 0) return `${seconds} giây`
  if (minutes < 60) return `${minutes} phút`
  if (hours < 24) return `${hours} giờ`
  return format(date, hours < 48 ? 'Hôm qua HH:mm' : 'DD-MM, HH:mm')
}

/** "5 phút trước", "08:30 Hôm qua", "08:30 05-08-2024" */
export function calculatorCurrent(value: DateValue): string {
  const date = readInstant(value)
  if (!isValidDate(date)) return ''
  // The phone's clock may be behind the server's: a moment ahead counts as now.
  const seconds = Math.max(0, Math.trunc((Date.now() - date.getTime()) / 1000))
  const hours = Math.floor(seconds / 3600)
  if (seconds < 60) return `${seconds} giây trước`
  if (hours < 1) return `${Math.floor(seconds / 60)} phút trước`
  if (hours < 24) return `${hours} giờ trước`
  return format(date, hours < 36 ? 'HH:mm Hôm qua' : 'HH:mm DD-MM-YYYY')
}

export const calculatorCurrentNewFormat = calculatorCurrent

/** Groups by calendar day, in the order of first appearance. */
export function sortGroupTime<T extends object>(
  list: readonly T[],
  sourceKey: keyof T,
  groupKey: string,
): Array<Record<string, unknown> & { data: T[] }> {
  const groups = new Map<string, Record<string, unknown> & { data: T[] }>()
  for (const item of list) {
    const time = item[sourceKey]
    const day = convertToDDMMYYYY(time as string)
    const group = groups.get(day)
    if (group) group.data.push(item)
    else groups.set(day, { [groupKey]: time, data: [item] })
  }
  return [...groups.values()]
}
