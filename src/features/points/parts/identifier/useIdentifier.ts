import { useEffect, useState } from 'react'
import { LIFETIME } from '@/device/tillCode/stotp'
import { readTillCode, type TillCode } from '@/device/tillCode/tillCode'

type Identifier = TillCode & { secondsLeft: number }

function readIdentifier(): Identifier | undefined {
  const found = readTillCode(true)
  const left = found ? found.expiresAt - Date.now() : 0
  // A code of this very moment may give way to the back-end's own before anybody has read it.
  return found && left < LIFETIME ? { ...found, secondsLeft: Math.trunc(left / 1000) } : undefined
}

const isSame = (one?: Identifier, other?: Identifier) =>
  one?.secondsLeft === other?.secondsLeft && one?.qrCode === other?.qrCode

/**
 * The stored till code and what it has left; nothing while there is none. It only reads: the home tab makes the codes.
 * Often, since a code that this phone made tells the till nothing as a QR code, until the back-end's own takes its place.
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
