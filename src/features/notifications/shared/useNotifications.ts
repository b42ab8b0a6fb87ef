import { useEffect, useEffectEvent } from 'react'
import type { NotificationFollower } from '../arrivals'

/** In ms, when the code couldn't be loaded. */
const TRY_AGAIN = 30_000

/** Follows the notifications of this phone while a screen is there. The code for it is loaded after the screen. */
export function useNotifications({ open, receive }: NotificationFollower): void {
  const openNow = useEffectEvent(open)
  const receiveNow = useEffectEvent(receive ?? (() => false))

  useEffect(() => {
    let isMounted = true
    let stop = () => {}
    async function start(): Promise<void> {
      try {
        const { followNotifications } = await import('../arrivals')
        if (isMounted) stop = followNotifications({ open: openNow, receive: receiveNow })
      } catch {
        if (!isMounted) return
        const timer = setTimeout(start, TRY_AGAIN)
        stop = () => clearTimeout(timer)
      }
    }
    void start()
    return () => {
      isMounted = false
      stop()
    }
  }, [])
}
