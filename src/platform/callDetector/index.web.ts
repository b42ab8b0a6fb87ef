import type { CallDetector } from './types'

export const callDetector: CallDetector = { stop: () => {} }
