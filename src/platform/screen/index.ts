import { Dimensions, I18nManager, PixelRatio, StatusBar } from 'react-native'
import type { Screen } from './types'

const { width, height } = Dimensions.get('window')
const physical = Dimensions.get('screen')

export const screen: Screen = {
  window: { width, height },
  screen: { width: physical.width, height: physical.height },
  statusBarHeight: StatusBar.currentHeight ?? 0,
  pixelRatio: PixelRatio.get(),
  roundToNearestPixel: (size) => PixelRatio.roundToNearestPixel(size),
  forceRTL: (on) => {
    // `allowRTL` too: it is on by default, and would mirror the app on a phone in Arabic.
    I18nManager.allowRTL(on)
    I18nManager.forceRTL(on)
  },
}
