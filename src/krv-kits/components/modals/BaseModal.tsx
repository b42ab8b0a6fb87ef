import type { ReactNode } from 'react'
import { AnimatedModal, type AnimatedModalProps } from '@/foundation/overlays/AnimatedModal'
import { AboveLayers } from '@/foundation/overlays/layers'
import { type SwipeProps, useSwipe } from './useSwipe'

/** Accepted and ignored. They are for windows that the system draws, and the app draws this one itself. */
type WindowProps = {
  useNativeDriver?: boolean
  deviceHeight?: number
  deviceWidth?: number
  statusBarTranslucent?: boolean
  supportedOrientations?: readonly string[]
  /** Lists in the panel scroll by themselves. */
  scrollTo?: (place: object) => void
  scrollOffsetMax?: number
  scrollHorizontal?: boolean
}

export type BaseModalProps = Omit<AnimatedModalProps, 'drag'> &
  SwipeProps &
  WindowProps & {
    /** False leaves the screen below in full light. */
    hasBackdrop?: boolean
    /** False keeps the window within its parent. */
    coverScreen?: boolean
    children?: ReactNode
  }

/** A window over the app. It never closes itself: its owner does, by `isVisible`. */
export function BaseModal({ hasBackdrop = true, coverScreen = true, ...props }: BaseModalProps) {
  const drag = useSwipe(props, props.isVisible === true)
  const modal = (
    <AnimatedModal
      {...props}
      backdropOpacity={hasBackdrop ? props.backdropOpacity : 0}
      drag={props.swipeDirection ? drag : undefined}
    />
  )
  return coverScreen ? modal : <AboveLayers>{modal}</AboveLayers>
}
