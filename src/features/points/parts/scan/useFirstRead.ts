import { useRef } from 'react'

/** Gives the first code that the camera reads to `onRead`. It reads on, several times a second. */
export function useFirstRead(onRead: (code: string) => void): (code: string) => void {
  const isRead = useRef(false)
  return (code) => {
    if (isRead.current || !code) return
    isRead.current = true
    onRead(code)
  }
}
