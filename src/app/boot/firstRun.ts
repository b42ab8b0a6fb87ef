import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'

/**
 * Read when this file first runs, because the splash soon stores the flag, and a later look would find it set. On
 * phones a file runs when it is first used: here, when `StartUp` is first drawn.
 */
export const isFirstRun = getItem(CONST_STORAGE.ISFIRSTTIME) !== true
