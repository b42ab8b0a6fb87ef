import type { Taps } from './types'

/** A phone finds out what lies below the finger when it taps. The cover catches the tap there. */
export const taps: Taps = { ignoreOn: () => () => {} }
