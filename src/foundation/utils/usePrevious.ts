import { useEffect, useRef } from 'react'

/** What the component passed when it was last drawn; nothing at its first drawing. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const last = useRef<Value>(undefined)
  useEffect(() => {
    last.current = value
  })
  return last.current
}
