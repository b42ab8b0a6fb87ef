import { registerRootComponent } from 'expo'
import type { Launch } from './types'

export const launch: Launch = registerRootComponent
