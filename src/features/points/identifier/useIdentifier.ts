import { useCallback, useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { getSTOTP } from '@/device/tillCode/stotp'
import type { RootState } from '@/features/slices'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { getItem } from '@/foundation/storage/items'
import { getAccessApp } from '@/foundation/storage/records'
import { debounce } from '@/foundation/utils/debounce'
import { useDidUpdateEffect } from '@/foundation/utils/useDidUpdateEffect'

export type Identifier = {
  code: string
  /** What the QR code says: the back-end's own text, or the digits alone. */
  qrCode: string
  expiresAt: number
}

/** "none": there is no code to wait for. "soon": the home tab is about to renew it. */
function readIdentifier(): Identifier | 'none' | 'soon' {
  const { deviceToken } = getAccessApp()
  if (!deviceToken || getItem(CONST_STORAGE.FORCE_CODE_TOKEN) === '1') return 'none'
  const found = getSTOTP(true, deviceToken)
  if (!found) return 'none'
  const expiresAt = Number(found.expireTOTP)
  const left = Math.round(expiresAt - Date.now())
  if (left <= 1000 || left >= 60_000) return 'soon'
  return { code: found.tokenTOTP, qrCode: found.qrcodeTOTP || found.tokenTOTP, expiresAt }
}

const secondsUntil = (time: number) => Math.trunc((time - Date.now()) / 1000)

type Shown = Identifier & { secondsLeft: number }

const shownNow = (identifier: ReturnType<typeof readIdentifier>): Shown | undefined =>
  typeof identifier === 'object'
    ? { ...identifier, secondsLeft: secondsUntil(identifier.expiresAt) }
    : undefined

/**
 * The stored till code with the seconds that it has left; nothing while it is being renewed. It only reads: the home
 * tab makes the codes.
 */
export function useIdentifier(isRefreshing: boolean): Shown | undefined {
  const isCurrent = useSelector(({ screenReducer }: RootState) => screenReducer.screen_name === 'EarnPoints')
  const [shown, setShown] = useState(() => shownNow(readIdentifier()))
  const isShown = shown !== undefined

  const [refresh] = useState(() =>
    debounce(() => {
      const found = readIdentifier()
      if (found === 'none') return
      setShown(shownNow(found))
      if (found === 'soon') refresh()
    }, 250),
  )

  const count = useCallback(() => {
    setShown((last) => {
      const secondsLeft = last ? secondsUntil(last.expiresAt) : 0
      if (last?.secondsLeft === secondsLeft) return last
      return last && secondsLeft > 0 ? { ...last, secondsLeft } : undefined
    })
  }, [])

  // More often than a second, by the clock: timers are late, and a number that is skipped looks like a fault.
  useEffect(() => {
    if (!isShown) {
      refresh()
      return refresh.stop
    }
    const timer = setInterval(count, 250)
    return () => clearInterval(timer)
  }, [isShown, count, refresh])

  useDidUpdateEffect(() => {
    if (isCurrent || isRefreshing) refresh()
  }, [isCurrent, isRefreshing])

  useEffect(() => refresh.stop, [refresh])

  return shown
}
