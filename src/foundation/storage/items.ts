/**
 * Plain and secure items. Reading and writing never throws: a phone with a full disk must still show the till
 * code. Everything that this file exports is a member of `storage`.
 */
import { APPNAME_CALLCENTER } from '@/foundation/constants/identity'
import { files } from '@/platform/files'
import { inTime } from '@/platform/inTime'
import { secureStore } from '@/platform/secureStore'
import { type BooleanKey, isBooleanKey, storage, store } from './store'

/** First-run and permission flags are read as booleans, everything else as text, "true" and "false" too. */
export function getItem(key: BooleanKey): boolean | null
export function getItem(key: string): string | null
export function getItem(key: string): string | boolean | null {
  try {
    return (isBooleanKey(key) ? storage.getBoolean(key) : storage.getString(key)) ?? null
  } catch {
    return null
  }
}

/** Gives 1 when the value is stored, else 0. Null stores nothing and leaves the old value; use `deleteKeys`. */
export function setItem(key: string, value: string | boolean | number | null | undefined): 0 | 1 {
  if (value === null || value === undefined) return 0
  try {
    store(key, String(value))
    return 1
  } catch {
    return 0
  }
}

const secure = { service: APPNAME_CALLCENTER }

/** In ms. Some phones' secure stores never answer, and signing in begins with reading a secure item. */
const LONGEST_WAIT = 3000

/** Secure writes run one after the other: an item that is emptied must not be filled by an earlier write. */
let lastSecureWrite = Promise.resolve()

export function setSItem(key: string, value: string): void {
  const write = () => inTime(secureStore.set(key, value, secure), LONGEST_WAIT)
  lastSecureWrite = lastSecureWrite.then(write).catch(() => {})
}

export async function getSItem(key: string): Promise<string | null> {
  const read = () => secureStore.get(key, secure)
  return inTime(lastSecureWrite.then(read), LONGEST_WAIT).catch(() => null)
}

/** Gives the keys that were deleted. */
export function deleteKeys(keys: readonly string[] = []): string[] | null {
  try {
    return keys.filter((key) => {
      try {
        storage.delete(key)
        return true
      } catch {
        return false
      }
    })
  } catch {
    return null
  }
}

export function getAllKeys(): string[] {
  try {
    return storage.getAllKeys()
  } catch {
    return []
  }
}

export function deleteAllKeys(keep: readonly string[] = []): void {
  deleteKeys(getAllKeys().filter((key) => !keep.includes(key)))
}

export const dirHome = `${files.documentsPath}/Vudiver`
export const dirPicutures = `${dirHome}/Pictures`
export const dirAudio = `${dirHome}/Audio`

/** Moves a picture into the app's own folder and gives the path to show it under. */
export async function saveImage(path: string): Promise<string> {
  if (!(await files.exists(dirPicutures))) await files.mkdir(dirPicutures)
  const name = `${dirPicutures}/${Date.now() % 1000}`
  for (let copy = 0; ; copy++) {
    const target = copy ? `${name}_${copy}.jpg` : `${name}.jpg`
    try {
      return await files.move(path, target)
    } catch (error) {
      // There are only a thousand names, so a taken one gets a number behind it.
      if (!(await files.exists(target))) throw error
    }
  }
}
