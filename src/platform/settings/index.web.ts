import { readSettings } from './env'
import type { Settings } from './types'

// With live reload the page comes from the bundler, the back-end from an address of its own.
const origin = process.env.EXPO_PUBLIC_DEV_ORIGIN || window.location.origin

export const settings: Settings = readSettings(origin)
