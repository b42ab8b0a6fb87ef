import { readSettings } from './env'
import type { Settings } from './types'

export const settings: Settings = readSettings(process.env.EXPO_PUBLIC_ORIGIN ?? '')
