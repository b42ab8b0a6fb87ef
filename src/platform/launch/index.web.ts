import { AppRegistry, InteractionManager } from 'react-native'
import type { Launch } from './types'

// Brings live reload. The rest of the package serves phones, and would load before the first screen.
if (__DEV__) require('expo')

/** In ms, for the work of lists at a time. */
const LONGEST_WORK = 50

export const launch: Launch = (App) => {
  // Without a limit lists draw their further rows when the browser is idle. Chrome counts as busy long after a mouse's
  // wheel was turned, and such a list would stay as short as it was.
  InteractionManager.setDeadline(LONGEST_WORK)
  AppRegistry.registerComponent('main', () => App)
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') })
}
