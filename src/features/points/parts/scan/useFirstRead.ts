import { useRef } from 'react'

/** Gives the first code to `onRead`, with what is known of it. The camera reads on, several times a second. */
export function useFirstRead<Facts extends unknown[]>(onRead: (code: string, ...facts: Facts) => void) {
  const isRead = useRef(false)
  return (code: string, ...facts: Facts) => {
    if (isRead.current || !code) return
    isRead.current = true
    onRead(code, ...facts)
  }
}
