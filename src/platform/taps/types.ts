import type { View } from 'react-native'

export type Taps = {
  /**
   * Ignores taps on the screen that the finger made before this time, in ms from now, is over, however late the app gets
   * to them. `cover` lies over all of the screen. Gives the way to end that.
   */
  ignoreOn(cover: View | null, time: number): () => void
}
