import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { taps } from '@/platform/taps'

/** In ms. */
const SECOND_TAP = 300

/**
 * Covers a new screen for a moment. Of two quick taps the second is meant for the screen before, but it would press
 * what now lies below the finger.
 */
export function SecondTapCatcher() {
  const isFocused = useIsFocused()
  const [isOver, setIsOver] = useState(false)
  const cover = useRef<View>(null)
  useEffect(() => {
    if (!isFocused) return setIsOver(false)
    const accept = taps.ignoreOn(cover.current, SECOND_TAP)
    const timer = setTimeout(() => setIsOver(true), SECOND_TAP)
    return () => {
      clearTimeout(timer)
      accept()
    }
  }, [isFocused])
  return isOver ? null : <View ref={cover} collapsable={false} style={StyleSheet.absoluteFill} />
}
