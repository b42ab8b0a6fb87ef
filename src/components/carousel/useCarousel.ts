import { useEffect, useRef, useState } from 'react'
import { PanResponder } from 'react-native'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import type { MotionStyle } from '@/platform/motion/types'

/** In ms. */
const STARTS_AFTER = 500
const STAYS = 3000
const TURN = 350

/** In points: a finger that moves less has pressed. */
const PRESS_RADIUS = 8
/** A drag over this part of a slide turns the row. So does a shorter one at this speed, in points per ms. */
const FAR = 0.3
const FLING = 0.3

/** The row's way to its next slide. */
const TURNING: MotionStyle = {
  transitionProperty: 'transform',
  transitionDuration: `${TURN}ms`,
  transitionTimingFunction: 'ease-out',
}

type CarouselProps = {
  count: number
  /** Width of one slide, in points. */
  width: number
  /** Turns by itself. */
  isPlaying: boolean
  isLocked: boolean
}

const wrap = (index: number, count: number) => ((index % count) + count) % count

/**
 * An endless row of slides. `position` is counted in slides: two copies of the last ones stand before 0, and two of the
 * first ones after the end, from where the row jumps back unseen. `turning` is the row's style on its way there.
 */
export function useCarousel(props: CarouselProps) {
  const { count, isPlaying } = props
  const [index, setIndex] = useState(0)
  const lastIndex = useRef(0)
  const [place, move] = useState({ position: 0, isTurning: false })
  const latest = useRef(props)
  useEffect(() => {
    latest.current = props
  })

  const [row] = useState(() => {
    let current = 0
    let isTurning = false
    let isHeld = false
    let hasDragged = false

    function turnTo(next: number) {
      current = wrap(next, latest.current.count)
      isTurning = true
      isHeld = false
      setIndex(current)
      move({ position: next, isTurning })
    }
    function land() {
      isTurning = false
      move({ position: current, isTurning })
    }
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: () => {
        hasDragged = false
        return false
      },
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        !isTurning &&
        !latest.current.isLocked &&
        latest.current.count > 1 &&
        Math.abs(dx) > PRESS_RADIUS &&
        Math.abs(dx) > Math.abs(dy),
      onPanResponderGrant: () => {
        hasDragged = true
        isHeld = true
      },
      // Otherwise the page would take over the finger, and scroll while the customer drags a slide.
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_event, { dx }) => {
        const way = Math.max(-1, Math.min(1, dx / latest.current.width))
        move({ position: current - way, isTurning })
      },
      onPanResponderRelease: (_event, { dx, vx }) => {
        const isFar = Math.abs(dx) > FAR * latest.current.width || (Math.abs(vx) > FLING && vx * dx > 0)
        turnTo(current - (isFar ? Math.sign(dx) : 0))
      },
      onPanResponderTerminate: () => turnTo(current),
    })
    return {
      panHandlers,
      land,
      turnOn: () => {
        if (!isTurning && !isHeld) turnTo(current + 1)
      },
      /** Browsers report a click at the end of a drag too. */
      wasPressed: () => !hasDragged,
    }
  })

  useEffect(() => {
    if (!isPlaying || count < 2) return
    let timer: ReturnType<typeof setTimeout>
    const plan = (wait: number) => {
      timer = setTimeout(() => {
        row.turnOn()
        plan(STAYS)
      }, wait)
    }
    // After each turn, also one by hand, the next slide has its full time.
    plan(lastIndex.current === index ? STARTS_AFTER + STAYS : STAYS)
    lastIndex.current = index
    return () => clearTimeout(timer)
  }, [isPlaying, count, index, row])

  useEffect(() => {
    if (!place.isTurning) return
    const timer = setTimeout(row.land, isMotionReduced() ? 0 : TURN)
    return () => clearTimeout(timer)
  }, [place, row])

  return { index, position: place.position, turning: place.isTurning && TURNING, row }
}
