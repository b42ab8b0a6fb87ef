import { useContext } from 'react'
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** What notch, status bar and home indicator take of the screen, in points. */
export const useInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? NONE
