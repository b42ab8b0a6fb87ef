import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { storage } from '@/foundation/storage/storage'

/** The server's time in ms. Many phones have a wrong clock; the app learns the difference at its start. */
export const serverTime = (now = Date.now()): number =>
  now + (Number.parseInt(storage.getItem(CONST_STORAGE.DELTA_TIME) ?? '', 10) || 0)
