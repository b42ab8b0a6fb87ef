import { useEffect, useRef, useState } from 'react'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { MyText, type MyTextProps } from './MyText'

type Props = Omit<MyTextProps, 'text' | 'children'> & {
  value: number
  /** The size of a step; a twentieth of the way when absent. */
  countBy?: number
  formatter?: (value: number) => string
}

/** In ms, however long the way. */
const DURATION = 600
const STEPS = 20

/** A number that counts from the value it showed to the new one. The first value stands there at once. */
export function AnimateNumber({ value, countBy, formatter = String, ...look }: Props) {
  const [shown, setShown] = useState(value)
  const from = useRef(value)

  useEffect(() => {
    const start = from.current
    const way = value - start
    if (way === 0) return
    const step = Math.abs(countBy || way / STEPS)
    const began = performance.now()
    let frame = 0

    const move = () => {
      const progress = isMotionReduced() ? 1 : (performance.now() - began) / DURATION
      const gone = Math.floor((Math.abs(way) * progress) / step) * step
      const next = progress >= 1 ? value : Math.round(start + Math.sign(way) * gone)
      from.current = next
      setShown(next)
      if (progress < 1) frame = requestAnimationFrame(move)
    }
    frame = requestAnimationFrame(move)
    return () => cancelAnimationFrame(frame)
  }, [value, countBy])

  return <MyText {...look} text={formatter(shown)} />
}
