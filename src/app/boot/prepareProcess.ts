import { LogBox } from 'react-native'
import { enableScreens } from 'react-native-screens'
import { provideGiftServices } from '@/features/gifts/services'
import { provideSignInServices } from '@/features/signIn/services'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { receiveInBackground } from './calls'
import { listenForErrors } from './errors'
import { configureReachability } from './network'

/** Runs once, before anything is drawn. */
export function prepareProcess(): void {
  listenForErrors()
  // React Native shows warnings over the tab bar. The console has them too.
  LogBox.ignoreAllLogs()
  configureReachability()
  // Asks the system now: its answer takes a moment, and the first animations need it.
  isMotionReduced()
  enableScreens()
  provideSignInServices()
  provideGiftServices()
  receiveInBackground()
}
