import type { Taps } from './types'

/** A phone finds out what lies below the finger when it taps. What covers a screen catches the tap there. */
export const taps: Taps = { ignoreFor() {} }
