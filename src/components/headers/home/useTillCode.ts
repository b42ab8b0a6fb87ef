import { useEffect, useLayoutEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { LIFETIME, onBetterCode, SHORTEST } from '@/device/tillCode/stotp'
import { readTillCode, type TillCode } from '@/device/tillCode/tillCode'
import type { ScreenState } from '@/foundation/store/screenReducer'
import type { CustomerState } from '@/foundation/store/selectors'
import { throttle } from '@/foundation/utils/throttle'
import { appState } from '@/platform/appState'

/** The code that the till takes now; nothing while no customer is known. */
export function useTillCode(): TillCode | undefined {
  const isHome = useSelector(
    (state: { screenReducer: ScreenState }) => state.screenReducer.screen_name === 'Home',
  )
  const phoneNumber = useSelector((state: CustomerState) => state.userReducer.userInfo.phoneNumber)
  const [shown, setShown] = useState<TillCode>()
  const [refresh] = useState(() =>
    throttle(() => {
      const next = readTillCode()
      setShown((last) => next ?? (last && last.expiresAt > Date.now() ? last : undefined))
    }, 1000),
  )

  // Runs before the first drawing gets on the screen, so that the card never appears without its code.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another customer has another code
  useLayoutEffect(() => {
    refresh()
    return refresh.stop
  }, [refresh, phoneNumber])

  useEffect(() => {
    if (isHome) refresh()
  }, [isHome, refresh])

  useEffect(() => onBetterCode(() => setShown((last) => readTillCode(true) ?? last)), [])

  useEffect(() => {
    if (!shown) return
    const renewal = setTimeout(refresh, shown.expiresAt - SHORTEST - Date.now())
    // Timers stand still while the machine sleeps, and not every browser tells of that.
    const look = setInterval(() => {
      const left = shown.expiresAt - Date.now()
      if (left < 0 || left > LIFETIME) refresh()
    }, 1000)
    return () => {
      clearTimeout(renewal)
      clearInterval(look)
    }
  }, [shown, refresh])

  // Timers stand still while the phone sleeps.
  useEffect(
    () =>
      appState.subscribe((state) => {
        if (state === 'active') refresh()
      }),
    [refresh],
  )

  return shown
}
