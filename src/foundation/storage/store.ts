import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { asyncStore } from '@/platform/asyncStore'
import { kvStore } from '@/platform/kvStore'

/** The fast store, with every plain item of the app. Outside this folder `storage` is what `storage.ts` gives. */
export const storage = kvStore

const BOOLEAN_KEYS = [
  CONST_STORAGE.ISFIRSTTIME,
  CONST_STORAGE.IS_SEEN_WELCOME,
  CONST_STORAGE.IS_ALLOW_NOTIFY,
] as const
export type BooleanKey = (typeof BOOLEAN_KEYS)[number]

export const isBooleanKey = (key: string): key is BooleanKey =>
  (BOOLEAN_KEYS as readonly string[]).includes(key)

/** Under any other key "true" and "false" stay texts: phones can't tell a stored false from an empty text. */
export function store(key: string, text: string): void {
  storage.set(key, isBooleanKey(key) && (text === 'true' || text === 'false') ? text === 'true' : text)
}

/** The value of a JSON text; null when there is no text or it is no JSON. */
export function parseStored(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null')
  } catch {
    return null
  }
}

/** The value that was stored as JSON text; null when there is none or it can't be read. */
export function getObjectStorage(key: string | null): unknown {
  try {
    return key === null ? null : parseStored(storage.getString(key))
  } catch {
    return null
  }
}

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

const HAS_MIGRATED = 'hasMigratedFromAsyncStorage'

/** Whether the items of the older store were copied, as it was when the app started. */
export const hasMigratedFromAsyncStorage = storage.getBoolean(HAS_MIGRATED)

/** Copies the older asynchronous store, which keeps its items: other parts of the app still use it. */
export async function migrateFromAsyncStorage(): Promise<void> {
  for (const key of await asyncStore.getAllKeys()) {
    const value = await asyncStore.getItem(key)
    if (value !== null) store(key, value)
  }
  storage.set(HAS_MIGRATED, true)
}
