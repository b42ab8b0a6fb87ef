import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'

/**
 * Read once, before the splash stores the flag: whatever asks later, in whatever order, must still find out that
 * this is the first run.
 */
export const isFirstRun = getItem(CONST_STORAGE.ISFIRSTTIME) !== true
