import { useEffect, useRef, useState } from 'react'

/** In ms. Lets the tile be seen as pressed before the large view covers it. */
const DELAY = 50

/** Whether the large view of a list is open. */
export function useOpening() {
  const [isOpen, setOpen] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return {
    isOpen,
    open: () => {
      clearTimeout(timer.current)
      timer.current = setTimeout(setOpen, DELAY, true)
    },
    close: () => setOpen(false),
  }
}
