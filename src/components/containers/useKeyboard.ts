import { useEffect, useRef, useState } from 'react'
import { keyboard } from '@/platform/keyboard'
import { followFocus, type ScreenNavigation } from './navigation'

/** Both get the height that the keyboard covers at that moment. */
export type KeyboardListener = {
  keyboardDidShow(height: number): void
  keyboardDidHide(height: number): void
}

function listen(onShow: (height: number) => void, onHide: () => void): () => void {
  const ends = [keyboard.onShow(onShow), keyboard.onHide(onHide)]
  return () => {
    for (const end of ends) end()
  }
}

/** Calls the newest of the two functions for as long as the component is there. */
export function useKeyboardEvents(onShow?: () => void, onHide?: () => void): void {
  const latest = useRef({ onShow, onHide })
  useEffect(() => {
    latest.current = { onShow, onHide }
  })
  useEffect(
    () =>
      listen(
        () => latest.current.onShow?.(),
        () => latest.current.onHide?.(),
      ),
    [],
  )
}

/** Whether the keyboard is on screen. */
export function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false)
  useKeyboardEvents(
    () => setShown(true),
    () => setShown(false),
  )
  return isShown
}

/** Tells the listener of the keyboard while the screen has focus. */
export function useKeyboardReports(navigation: ScreenNavigation, listener?: KeyboardListener | null): void {
  const latest = useRef(listener)
  useEffect(() => {
    latest.current = listener
  })

  useEffect(() => {
    let end: (() => void) | undefined
    const stop = () => {
      end?.()
      end = undefined
    }
    const unfollow = followFocus(navigation, {
      onFocus: () => {
        end ??= listen(
          (height) => latest.current?.keyboardDidShow(height),
          () => latest.current?.keyboardDidHide(0),
        )
      },
      onBlur: stop,
    })
    return () => {
      unfollow()
      stop()
    }
  }, [navigation])
}
