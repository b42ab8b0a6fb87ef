import { Vibration } from 'react-native'
import type { Vibration as Contract } from './types'

export const vibration: Contract = {
  repeat: ({ pause, vibrate }) => {
    Vibration.vibrate([pause, vibrate], true)
    return () => Vibration.cancel()
  },
}
