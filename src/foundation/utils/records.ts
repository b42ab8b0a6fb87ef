/** Lists and records. */
import { hasProperty, IsValidateObject, isArray, type PlainRecord } from './validate'

/** The value under the key, or the fallback, or an empty text. */
export function validateObject(record: unknown, key: string, fallback?: unknown): unknown {
  return hasProperty(record, key) ? (record as PlainRecord)[key] : (fallback ?? '')
}

/** What lies under keys joined by dots, such as "profile.name"; nothing for a path that leads nowhere. */
export const valueAt = (record: unknown, path = ''): unknown =>
  String(path)
    .split('.')
    .reduce<unknown>(
      (found, key) => (hasProperty(found, key) ? (found as PlainRecord)[key] : undefined),
      record,
    )

export function emptyItem<T>(value: T): NonNullable<T> | '' {
  return IsValidateObject(value) ? value : ''
}

/** A deep copy through JSON: functions and absent members drop out, dates become texts. */
export function cloneArray<T>(value: T): T {
  const json = JSON.stringify(value)
  return json === undefined ? value : JSON.parse(json)
}

/** Database records are live objects; screens and the store need plain copies of them. */
export const convertRealmToObject = cloneArray

/** What is no list counts as an empty one. */
const elements = <T>(list: readonly T[]): readonly T[] => (isArray(list) ? list : [])

/** Adds the same fields to every element; they win over the element's own. */
export function addProObj<T extends object, E extends object>(
  list: readonly T[],
  extra: E,
): Array<Omit<T, keyof E> & E> {
  return elements(list).map((item) => ({ ...item, ...extra }))
}

export function flatten<T = unknown>(list: readonly unknown[]): T[] {
  return elements(list).flat(Number.POSITIVE_INFINITY) as T[]
}

/** Cuts the list into rows; the last one may be shorter. */
export function listToMatrix<T>(list: readonly T[], size: number): T[][] {
  const rows: T[][] = []
  const step = Math.max(1, Math.floor(size) || 1)
  for (let i = 0; i < elements(list).length; i += step) rows.push(list.slice(i, i + step))
  return rows
}

/** Changes the list itself. */
export function move<T>(list: T[], from: number, to: number): void {
  if (isArray(list)) list.splice(to, 0, ...list.splice(from, 1))
}

type Grouped<T> = T & { quantity: number; isTotal: number }

/** One element for each value of the key, with the sum of their quantities. */
export function groupElementArray<T extends { quantity?: number }>(
  list: readonly T[],
  key: keyof T,
): Grouped<T>[] {
  const groups = new Map<unknown, Grouped<T>>()
  for (const item of elements(list).filter(IsValidateObject)) {
    const total = (groups.get(item[key])?.quantity ?? 0) + (Number(item.quantity) || 0)
    groups.set(item[key], { ...(groups.get(item[key]) ?? item), quantity: total, isTotal: total })
  }
  return [...groups.values()]
}

/** The id of the first element; -1 stands for "none". */
export function getClientID(list: unknown): unknown {
  const first = isArray(list) ? list[0] : undefined
  return IsValidateObject(first) && first !== -1 ? (first as { id?: unknown }).id : -1
}
