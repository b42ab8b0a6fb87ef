import { useEffect, useMemo, useRef, useState } from 'react'

/** A text that disappears after a time. A new text gets its whole time, whatever was shown before. */
export function useFleetingText() {
  const [text, setText] = useState('')
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => () => clearTimeout(timer.current), [])

  const actions = useMemo(() => {
    const clear = () => {
      clearTimeout(timer.current)
      setText('')
    }
    const show = (newText: string, time = 1000) => {
      clear()
      setText(newText)
      timer.current = setTimeout(clear, time)
    }
    return { clear, show }
  }, [])

  return { text, ...actions }
}
