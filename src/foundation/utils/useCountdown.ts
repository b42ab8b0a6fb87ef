import { useLayoutEffect, useState } from 'react'
import { backgroundTimer } from '@/platform/backgroundTimer'

/**
 * Whole seconds until a moment, and 0 from then on; -1 without one. Read from the clock, so that they are right after
 * a pause of the app. They stand still while `isRunning` is false.
 */
export function useCountdown(endsAt: number | undefined, isRunning = true): number {
  const [now, setNow] = useState(Date.now)

  useLayoutEffect(() => {
    if (endsAt === undefined || !isRunning) return
    let timer: number | undefined
    const tick = () => {
      const time = Date.now()
      setNow(time)
      // The next full second: steps of one second each would drift away from the clock.
      if (time < endsAt) timer = backgroundTimer.setTimeout(tick, (endsAt - time) % 1000 || 1000)
    }
    tick()
    return () => {
      if (timer !== undefined) backgroundTimer.clearTimeout(timer)
    }
  }, [endsAt, isRunning])

  return endsAt === undefined ? -1 : Math.max(0, Math.ceil((endsAt - now) / 1000))
}
