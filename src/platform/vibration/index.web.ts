import type { Vibration } from './types'

export const vibration: Vibration = {
  // Only browsers of phones can vibrate, and none repeats a pattern by itself.
  repeat: ({ pause, vibrate }) => {
    const timer = setInterval(() => navigator.vibrate?.(vibrate), pause + vibrate)
    return () => {
      clearInterval(timer)
      navigator.vibrate?.(0)
    }
  },
}
