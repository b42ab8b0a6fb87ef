import { AppRegistry } from 'react-native'
import type { Launch } from './types'

// Brings live reload. The rest of the package serves phones, and would load before the first screen.
if (__DEV__) require('expo')

export const launch: Launch = (App) => {
  AppRegistry.registerComponent('main', () => App)
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') })
}
