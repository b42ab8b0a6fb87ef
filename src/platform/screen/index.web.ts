import type { Screen } from './types'

// A page without a window, as in tests, has no size. It gets that of the app's frame, so that nothing is divided by 0.
const size = { width: window.innerWidth || 390, height: window.innerHeight || 844 }
const pixelRatio = window.devicePixelRatio || 1

export const screen: Screen = {
  window: size,
  screen: size,
  statusBarHeight: 0,
  pixelRatio,
  roundToNearestPixel: (points) => Math.round(points * pixelRatio) / pixelRatio,
  forceRTL: (on) => {
    document.documentElement.dir = on ? 'rtl' : 'ltr'
  },
}
