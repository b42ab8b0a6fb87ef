import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { Draggable } from '@/platform/draggable'
import type { Rest } from '@/platform/draggable/types'

type Size = { width: number; height: number }

type BubbleDragDropProps = {
  viewSize?: Size
  startX?: number
  startY?: number
  /** Stacking order. */
  z?: number
  children: ReactNode
}

const FROM_RIGHT = 24
const TOP = 32
/** Clear of the tab bar. */
const FROM_BOTTOM = 192

/** Where content of this width comes to rest: flush with the left side, or a little off the right one. */
export const restIn = (window: Size, width: number): Rest => ({
  left: 0,
  right: window.width - width - FROM_RIGHT,
  middle: (window.width - width) / 2,
  top: TOP,
  bottom: window.height - FROM_BOTTOM,
})

/** Lets its content float over the screen: it can be dragged, and springs to the nearer side. */
export function BubbleDragDrop(props: BubbleDragDropProps) {
  const { viewSize = { width: 128, height: 128 }, startX = 0, startY = 300, z = 100_000, children } = props
  const window = useWindowDimensions()
  return (
    <Draggable start={{ x: startX, y: startY }} rest={restIn(window, viewSize.width)} style={{ zIndex: z }}>
      {children}
    </Draggable>
  )
}
