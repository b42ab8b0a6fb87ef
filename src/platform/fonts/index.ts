import { loadAsync } from 'expo-font'
import { deviceInfo } from '../deviceInfo'
import type { NarrowFamily, RegisterFonts } from './types'

export const narrowFamily: NarrowFamily =
  deviceInfo.os === 'android' ? 'sans-serif-condensed' : 'Inter-SemiBold'

/** Phones carry the faces inside the app package: see the expo-font plugin in app.json. */
export const registerFonts: RegisterFonts = async () => {
  // "Inter-SemiBold" is in the package already, and an Android package can't hold two names that differ only in letter
  // case. Nothing on the first screen uses this one, so nobody waits for it.
  loadAsync({
    'Inter-Semibold': require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
  }).catch(() => {})
}
