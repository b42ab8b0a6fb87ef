export type Size = { width: number; height: number }

/** In the browser the app lives in a phone-sized frame; window and screen are then the frame. */
export type Screen = {
  /** Window and physical screen as they were when the app started. */
  window: Size
  screen: Size
  /** 0 where the platform has no status bar of its own. */
  statusBarHeight: number
  pixelRatio: number
  roundToNearestPixel(size: number): number
  forceRTL(on: boolean): void
}
