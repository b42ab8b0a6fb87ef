import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type VideoPlayerProps = {
  /** Plays from its beginning as soon as it is there. */
  uri: string
  /** Shown whole, or filling its place. */
  fit?: 'contain' | 'cover'
  hasFullScreen?: boolean
  onFail?: () => void
  style?: StyleProp<ViewStyle>
}

/** A film with its controls: pause, time left, and where it stands. */
export type VideoPlayer = ComponentType<VideoPlayerProps>

/** Makes a picture of what the film shows at `time` (ms), or near its end when it is shorter. Gives the picture's link. */
export type MakeStill = (uri: string, options: { time: number }) => Promise<string>
