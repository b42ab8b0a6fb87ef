import type { ComponentType, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type Place = { x: number; y: number }

/** Where the content may rest: at one of two sides, somewhere between top and bottom. */
export type Rest = {
  left: number
  right: number
  /** Released further left than this, it goes to the left side. */
  middle: number
  top: number
  bottom: number
}

export type DraggableProps = {
  /** Where the content is at first. Later values change nothing. */
  start: Place
  rest: Rest
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Content that follows a finger over the screen, and goes to a side when the finger leaves it. */
export type Draggable = ComponentType<DraggableProps>
