import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'

/**
 * Read once: the splash stores the flag soon after, and whoever read it then would take the first run for a later one.
 * `StartUp` uses this constant when it is first drawn, which on phones is when this module runs.
 */
export const isFirstRun = getItem(CONST_STORAGE.ISFIRSTTIME) !== true
