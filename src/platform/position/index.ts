import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  type LocationObject,
} from 'expo-location'
import { inTime } from '../inTime'
import type { Position } from './types'

const LONGEST_WAIT = 8_000
const OLDEST = 10 * 60_000

export const position: Position = {
  read: async () => {
    // Inside houses a phone may look for satellites for ever.
    const found: LocationObject | null = await inTime(
      getCurrentPositionAsync({ accuracy: Accuracy.Balanced }),
      LONGEST_WAIT,
    ).catch(() => getLastKnownPositionAsync({ maxAge: OLDEST }).catch(() => null))
    return found ? [found.coords.longitude, found.coords.latitude] : undefined
  },
}
