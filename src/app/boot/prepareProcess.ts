import { LogBox } from 'react-native'
import { enableScreens } from 'react-native-screens'
import { provideGiftServices } from '@/features/gifts/services'
import { provideSignInServices } from '@/features/signIn/services'
import { listenForErrors } from './errors'
import { configureReachability } from './network'

/** What has to stand before the first component: runs once, when the root is loaded. */
export function prepareProcess(): void {
  listenForErrors()
  // Its notes would lie over the tab bar. The console has them all.
  LogBox.ignoreAllLogs()
  configureReachability()
  enableScreens()
  provideSignInServices()
  provideGiftServices()
}
