import { useEffect, useState } from 'react'
import { LIFETIME } from '@/device/tillCode/stotp'
import { readTillCode, type TillCode } from '@/device/tillCode/tillCode'

type Identifier = TillCode & { secondsLeft: number }

function readIdentifier(): Identifier | undefined {
  const found = readTillCode(true)
  const left = found ? found.expiresAt - Date.now() : 0
  // A code that was made this very moment is not shown yet: the back-end's own often replaces it at once.
  return found && left < LIFETIME ? { ...found, secondsLeft: Math.trunc(left / 1000) } : undefined
}

const isSame = (one?: Identifier, other?: Identifier) =>
  one?.secondsLeft === other?.secondsLeft && one?.qrCode === other?.qrCode

/**
 * The stored till code and the seconds it has left; nothing while there is none. The home tab makes the codes, this
 * only reads them, four times a second: a code of the phone's own has no QR code until the back-end's takes its place.
 */
export function useIdentifier(isFocused: boolean): Identifier | undefined {
  const [shown, setShown] = useState(readIdentifier)

  useEffect(() => {
    if (!isFocused) return
    const look = () => {
      const next = readIdentifier()
      setShown((last) => (isSame(last, next) ? last : next))
    }
    look()
    const timer = setInterval(look, 250)
    return () => clearInterval(timer)
  }, [isFocused])

  return shown
}
