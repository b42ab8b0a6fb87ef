import type { FitToText } from './types'

/** Fields of phones do it by themselves. */
export const fitToText: FitToText = () => {}
