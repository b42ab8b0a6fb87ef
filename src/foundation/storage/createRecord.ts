import { parseStored, storage } from './store'

/** `update` names fields to set, `keyRemove` fields to drop. */
export type Change<Fields> = { update?: Partial<Fields>; keyRemove?: readonly (keyof Fields & string)[] }

/** Sets fields of a record, nested ones whole, and stores it. */
export function updateKeyInStorage(record: object, update: object, key: string): void {
  storage.set(key, JSON.stringify(Object.assign(record, update)))
}

/** Drops fields of a record and stores it. */
export function deleteKeyInStorage(record: object, names: readonly string[], key: string): void {
  for (const name of names) Reflect.deleteProperty(record, name)
  storage.set(key, JSON.stringify(record))
}

type Options<Fields> = {
  /** Which wins for a field that is both set and dropped. */
  wins: 'update' | 'removal'
  /** Values that take the place of the defaults for as long as nothing is stored. */
  untilStored?: Partial<Fields>
  /** Adds fields to a stored record that come from another place. */
  complete?: (stored: Fields) => Fields
}

/**
 * A record kept as JSON text under one key. A change names fields, so that two writers can't undo each other's
 * work. Neither operation throws; what can't be read is as good as absent.
 */
export function createRecord<Fields extends object>(
  key: string,
  defaults: Fields,
  { wins, untilStored, complete = (stored) => stored }: Options<Fields>,
) {
  const defaultText = JSON.stringify(defaults)

  /** The stored record, or nothing when there is none with at least one field. */
  function readStored(): Fields | undefined {
    const stored = parseStored(storage.getString(key))
    const usable = typeof stored === 'object' && stored !== null && !Array.isArray(stored)
    return usable && Object.keys(stored).length > 0 ? (stored as Fields) : undefined
  }

  function read(): Fields {
    const stored = readStored()
    return stored ? complete(stored) : { ...JSON.parse(defaultText), ...untilStored }
  }

  /** A record of the caller's own: changing it changes neither the store nor the defaults. */
  function get(): Fields {
    try {
      return read()
    } catch {
      return JSON.parse(defaultText)
    }
  }

  function set({ update = {}, keyRemove = [] }: Change<Fields>): void {
    const steps = [
      () => Object.keys(update).length > 0 && updateKeyInStorage(read(), update, key),
      () => keyRemove.length > 0 && deleteKeyInStorage(read(), keyRemove, key),
    ]
    try {
      for (const step of wins === 'removal' ? steps : steps.reverse()) step()
    } catch {
      // The record stays as the last complete write left it, also when it can't be read now.
    }
  }

  return { get, set }
}
