import { useEffect, useRef, useState } from 'react'
import { PanResponder } from 'react-native'
import { deviceInfo } from '@/platform/deviceInfo'

const BEGINNING = 16
const ENOUGH = 48

/** Fingers scroll the pages. A mouse can't: `turn` is told 1 for the next page when it has dragged one away, or -1. */
export function useMouseTurn(turn: (by: 1 | -1) => void) {
  const newest = useRef(turn)
  useEffect(() => {
    newest.current = turn
  })
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        deviceInfo.os === 'web' && Math.abs(dx) > BEGINNING && Math.abs(dx) > Math.abs(dy),
      // The browser takes a finger's touch away when it scrolls, so that only a mouse comes to its end here.
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > ENOUGH) newest.current(dx < 0 ? 1 : -1)
      },
    }),
  )
  return responder.panHandlers
}
