import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { DismissKeyboardArea } from '@/components/containers/DismissKeyboardArea'
import { constants } from '@/foundation/constants/app'
import { Dialog } from '@/foundation/overlays/Dialog'
import { Layer, useKeysTakenBelow } from '@/foundation/overlays/layers'
import { Colors } from '@/foundation/theme/colors'
import { useNativeDriver } from '@/foundation/theme/nativeDriver'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { backKey } from '@/platform/backKey'
import { keyboard } from '@/platform/keyboard'
import { type LayerPhase, layerTiming, VANISHES_AFTER } from './layerTiming'

const OVERLAY_PRESSED_AFTER = 400
const FADE_IN = 160
const SMALL = 0.3
/** How far a layer moves up for the keyboard. */
const LIFT = constants.height * 0.135

export type BaseAnimatedViewProps = {
  show?: boolean
  /** Hides by itself after a while. */
  autoHide?: boolean
  closeOnTouchOutside?: boolean
  /** Only with `closeOnTouchOutside`. */
  onOverlayPressed?: () => void
  onDismiss?: () => void
  /** The layer has appeared or disappeared. */
  callBackActionFinish?: (isShown: boolean) => void
  /** What the back key does while the layer is shown; the same as a tap outside when absent. */
  onBackKey?: () => void
  bounceKeyboard?: boolean
  alertContainerStyle?: StyleProp<ViewStyle>
  overlayStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  /** What a screen reader calls the layer. */
  label?: string
  children?: ReactNode
}

function useLift(isWanted: boolean | undefined): Animated.Value {
  const [lift] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isWanted) return
    const moveTo = (toValue: number) => Animated.spring(lift, { toValue, useNativeDriver }).start()
    const endShow = keyboard.onShow(() => moveTo(-LIFT))
    const endHide = keyboard.onHide(() => moveTo(0))
    return () => {
      endShow()
      endHide()
      lift.setValue(0)
    }
  }, [isWanted, lift])
  return lift
}

/** A dimmed layer over the app, with a box that springs in. It keeps the back key for as long as it exists. */
export function BaseAnimatedView(props: BaseAnimatedViewProps) {
  const { show = false, closeOnTouchOutside, onOverlayPressed, label, children } = props
  const [phase, setPhase] = useState<LayerPhase>('hidden')
  const [scale] = useState(() => new Animated.Value(SMALL))
  const [fade] = useState(() => new Animated.Value(0))
  const lift = useLift(props.bounceKeyboard)

  const latest = useRef(props)
  useEffect(() => {
    latest.current = props
  })
  const settled = useRef<boolean[]>([])
  const [timing] = useState(() =>
    layerTiming({
      onPhase: setPhase,
      onDismiss: () => latest.current.onDismiss?.(),
      onSettled: (isShown) => settled.current.push(isShown),
    }),
  )

  // Called only once the change is on the screen: the owner may want to draw something in the same place.
  useEffect(() => {
    for (const isShown of settled.current.splice(0)) props.callBackActionFinish?.(isShown)
  })

  // Runs at every drawing, hence `props`: a layer that was tapped away comes back when its owner draws it with `show`
  // again.
  useEffect(() => timing.update(props.show === true, props.autoHide === true), [timing, props])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a layer that is created shown closes the keyboard
  useEffect(() => {
    if (show) keyboard.dismiss()
    return () => timing.stop()
  }, [timing])

  // While hidden, the layer takes only presses of the back key that no screen or navigator has handled: those subscribe
  // later, in effects, and are asked first.
  useLayoutEffect(() => backKey.subscribe(() => true), [])

  const isHidden = phase === 'hidden'
  const keysTakenBelow = useKeysTakenBelow()
  const goBack = useEffectEvent(() => {
    if (phase === 'shown' && props.onBackKey) props.onBackKey()
    else tapOutside()
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: what opens below must not get the key first
  useEffect(() => {
    if (isHidden) return
    return backKey.subscribe(() => {
      goBack()
      return true
    })
  }, [isHidden, keysTakenBelow])

  useEffect(() => {
    if (phase === 'shown') {
      if (isMotionReduced()) scale.setValue(1)
      else Animated.spring(scale, { toValue: 1, bounciness: 10, useNativeDriver }).start()
      Animated.timing(fade, { toValue: 1, duration: FADE_IN, useNativeDriver }).start()
    }
    if (phase === 'closing') {
      if (!isMotionReduced()) Animated.spring(scale, { toValue: 0, tension: 10, useNativeDriver }).start()
      Animated.timing(fade, { toValue: 0, duration: VANISHES_AFTER, useNativeDriver }).start()
    }
  }, [phase, scale, fade])

  function tapOutside() {
    if (!closeOnTouchOutside || phase !== 'shown') return
    timing.dismiss()
    // The owner usually removes the layer before this is due, and still waits for the call.
    if (onOverlayPressed) setTimeout(onOverlayPressed, OVERLAY_PRESSED_AFTER)
  }

  if (isHidden) return null
  if (phase === 'opening') {
    // Covers the app while the layer opens: a tap or the Enter key would otherwise open something else below.
    return (
      <Layer>
        <View testID="dialog-opening" aria-modal collapsable={false} style={StyleSheet.absoluteFill} />
      </Layer>
    )
  }
  return (
    <Layer>
      <Dialog isOpen={phase === 'shown'} label={label} style={[styles.layer, props.alertContainerStyle]}>
        <Animated.View style={[styles.overlay, props.overlayStyle, { opacity: fade }]}>
          <Pressable
            testID="dialog-overlay"
            style={StyleSheet.absoluteFill}
            accessible={false}
            tabIndex={-1}
            onPress={tapOutside}
          />
        </Animated.View>
        <Animated.View
          style={[
            props.contentContainerStyle ?? styles.box,
            { opacity: fade, transform: [{ translateY: lift }, { scale }] },
            phase === 'closing' && styles.leaving,
          ]}
        >
          <DismissKeyboardArea style={[styles.content, props.contentStyle]}>{children}</DismissKeyboardArea>
        </Animated.View>
      </Dialog>
    </Layer>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.NIGHT_RIDER525,
  },
  box: { backgroundColor: Colors.WHITE },
  // A second tap on its button must not count as a second answer.
  leaving: { pointerEvents: 'none' },
  content: { alignItems: 'center', justifyContent: 'center' },
})
