import { useEffect, useLayoutEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { getSTOTP } from '@/device/tillCode/stotp'
import { CONST_STORAGE } from '@/foundation/constants/storageKeys'
import { deleteKeys, getItem } from '@/foundation/storage/items'
import { getAccessApp } from '@/foundation/storage/records'
import type { ScreenState } from '@/foundation/store/screenReducer'
import type { CustomerState } from '@/foundation/store/selectors'
import { throttle } from '@/foundation/utils/throttle'
import { appState } from '@/platform/appState'

export type TillCode = { code: string; barcode: string; expiresAt: number }

/** What a code may have left, in ms: with less it would run out in the cashier's hand, and none has more. */
const SHORTEST = 1000
const LONGEST = 60_000

const { FORCE_CODE_TOKEN, TOKEN_TOTP } = CONST_STORAGE

/** The stored code or a new one. It needs no network, so there is one whenever a customer is signed in. */
function readTillCode(): TillCode | undefined {
  const { deviceToken } = getAccessApp()
  if (!deviceToken || getItem(FORCE_CODE_TOKEN) === '1') return undefined

  // What is stored can be at its end, unreadable, or dated by a clock that was wrong; then the second is new.
  for (const _attempt of ['stored', 'new']) {
    const found = getSTOTP(false, deviceToken)
    if (!found) return undefined
    const expiresAt = Number(found.expireTOTP)
    const left = expiresAt - Date.now()
    if (left > SHORTEST && left <= LONGEST) {
      return { code: found.tokenTOTP, barcode: found.barcodeTOTP, expiresAt }
    }
    deleteKeys([TOKEN_TOTP])
  }
  return undefined
}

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

  // Before the first picture, so that the card never appears without its code. The run that follows a second later
  // finds what the back-end has issued meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another customer has another code
  useLayoutEffect(() => {
    refresh()
    return refresh.stop
  }, [refresh, phoneNumber])

  useEffect(() => {
    if (isHome) refresh()
  }, [isHome, refresh])

  useEffect(() => {
    if (!shown) return
    const renewal = setTimeout(refresh, shown.expiresAt - Date.now())
    return () => clearTimeout(renewal)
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
