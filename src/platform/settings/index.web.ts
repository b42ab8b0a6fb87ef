import { readSettings } from './env'
import type { Settings } from './types'

export const settings: Settings = readSettings(window.location.origin)
