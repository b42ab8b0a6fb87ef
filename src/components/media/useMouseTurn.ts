import { useEffect, useRef, useState } from 'react'
import { PanResponder } from 'react-native'
import { deviceInfo } from '@/platform/deviceInfo'

const BEGINNING = 16
const ENOUGH = 48

/**
 * Lets a mouse turn pages by dragging, as fingers scroll them. `turn` gets 1 for the next page, -1 for the one before.
 */
export function useMouseTurn(turn: (by: 1 | -1) => void) {
  const newest = useRef(turn)
  useEffect(() => {
    newest.current = turn
  })
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        deviceInfo.os === 'web' && Math.abs(dx) > BEGINNING && Math.abs(dx) > Math.abs(dy),
      // Only a mouse gets here: the touch of a finger that scrolls is ended by the browser.
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > ENOUGH) newest.current(dx < 0 ? 1 : -1)
      },
    }),
  )
  return responder.panHandlers
}
