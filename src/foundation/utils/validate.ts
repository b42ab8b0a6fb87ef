/**
 * What kind of value is this, and does it hold anything? For data that may be of any kind:
 * answers of the back-end, navigation parameters, and what feature modules hand over.
 */

import { isObject } from '@/krv-sdk/metric/timing'

export { isObject }

export type PlainRecord = Record<string, unknown>

/** Neither null nor absent. */
export function IsValidateObject<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined
}

export function isArray(value: unknown): value is unknown[] {
  return Array.isArray(value)
}

export function isBoolean(value: unknown): value is boolean {
  return typeof value === 'boolean'
}

export function isFunction(value: unknown): value is (...args: unknown[]) => unknown {
  return typeof value === 'function'
}

export function isNumber(value: unknown): value is number {
  return typeof value === 'number' && !Number.isNaN(value)
}

export function isString(value: unknown): value is string {
  return typeof value === 'string'
}

/** Set, but of none of the kinds above: a date, an instance of a class, also NaN. */
export function isInstanced(value: unknown): boolean {
  const kinds = [isObject, isArray, isBoolean, isFunction, isNumber, isString]
  return IsValidateObject(value) && !kinds.some((isKind) => isKind(value))
}

/** Also true for everything that is not a text. */
export function IsEmptyString(value: unknown): boolean {
  return !isString(value) || value === ''
}

/** False for everything that is not a list. */
export function IsEmptyArray(value: unknown): boolean {
  return isArray(value) && value.length === 0
}

/** Also true for everything that is not a plain record; `isEmptyObject` is the strict one. */
export function IsEmptyObject(value: unknown): boolean {
  return !isObject(value) || Object.keys(value).length === 0
}

export function isEmptyObject(value: unknown): boolean {
  return isObject(value) && Object.keys(value).length === 0
}

/** Without keys of its own, as numbers and booleans are too. */
export function isEmpty(value: unknown): boolean {
  return !IsValidateObject(value) || Object.keys(value).length === 0
}

export function hasProperty(record: unknown, key: string): boolean {
  return (
    IsValidateObject(record) && Object.hasOwn(record, key) && IsValidateObject((record as PlainRecord)[key])
  )
}

/** Whether every value of the record is set. */
export function checkProperties(record: unknown): boolean {
  return Object.values(record ?? {}).every(IsValidateObject)
}

export function containsObject(value: unknown, record: unknown): boolean {
  return Object.values(record ?? {}).some((item) => item === value)
}

/** Compares the JSON texts, so the order of keys counts; `isEqual` ignores it. */
export function compareObj(a: unknown, b: unknown): boolean {
  return JSON.stringify(a) === JSON.stringify(b)
}

export function isEqual(a: unknown, b: unknown): boolean {
  if (Object.is(a, b) || a === b) return true
  if (a instanceof Date && b instanceof Date) return Object.is(a.getTime(), b.getTime())
  if (isArray(a) && isArray(b)) return a.length === b.length && a.every((item, i) => isEqual(item, b[i]))
  if (!isObject(a) || !isObject(b)) return false
  const keys = Object.keys(a)
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => Object.hasOwn(b, key) && isEqual(a[key], b[key]))
  )
}

/** Whether the text is JSON that holds something: `false`, `null`, `0` and `""` don't count. */
export function isJSON(text: unknown): boolean {
  try {
    return isString(text) && Boolean(JSON.parse(text))
  } catch {
    return false
  }
}

/** No answer in time, no network, gateway not found, gateway silent. */
const NETWORK_CODES: unknown[] = [408, 1400, 1404, 1408]

/** Whether a request failed on its way, so that the failure's own text is worth showing. */
export function checkErrorNetwork(error: unknown): boolean {
  return NETWORK_CODES.includes((error as { code?: unknown } | null | undefined)?.code)
}
