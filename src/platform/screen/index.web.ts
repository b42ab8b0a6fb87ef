import type { Screen } from './types'

// A headless document has no size; the app's own frame stands in, so that sizes made from these stay numbers.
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
