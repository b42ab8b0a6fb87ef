import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { BlockUI } from '@/components/dialogs/BlockUI'
import { useOverlays } from '@/foundation/overlays/store'
import { Colors } from '@/foundation/theme/colors'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'

const FADE = 150

/** The loading view of the global context. It stays until it has faded out. */
export function Loading() {
  const isShown = useOverlays((state) => state.visibleLoading)
  const { textLoading } = useOverlays((state) => state.extraPropsLoading)
  const [isDrawn, setIsDrawn] = useState(isShown)
  const [opacity] = useState(() => new Animated.Value(0))
  if (isShown && !isDrawn) setIsDrawn(true)

  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: isShown ? 1 : 0, duration: FADE, useNativeDriver })
    fade.start(({ finished }) => {
      if (finished) setIsDrawn(isShown)
    })
    return () => fade.stop()
  }, [isShown, opacity])

  if (!isDrawn) return null
  return (
    <Animated.View style={[styles.dimmed, { opacity }]}>
      <BlockUI show={isShown} textLoading={textLoading} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  dimmed: { ...StyleSheet.absoluteFill, zIndex: 100, backgroundColor: Colors.BLACK6 },
})
