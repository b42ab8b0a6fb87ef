import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import {
  Animated,
  Easing,
  type GestureResponderHandlers,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { keyboardViews } from '@/platform/keyboardViews'
import { useNativeDriver } from '../theme/nativeDriver'
import { isMotionReduced } from '../theme/reducedMotion'
import { Dialog } from './Dialog'
import { Layer, useLayerKey } from './layers'
import { type ModalMotion, motionStyle } from './modalMotion'

const TIMING = 300
const DIMMED = 0.5
/** In ms, for content that fades in place. */
const SHORT_FADE = 200

export type AnimatedModalProps = {
  isVisible?: boolean
  animationIn?: ModalMotion
  animationOut?: ModalMotion
  /** Milliseconds. */
  animationInTiming?: number
  animationOutTiming?: number
  /** Drawn in place of the dimmed area, and takes the presses itself. */
  customBackdrop?: ReactNode
  backdropOpacity?: number
  backdropColor?: string
  backdropTransitionInTiming?: number
  backdropTransitionOutTiming?: number
  /** The content fades in place, whatever the animations are. */
  hideModalContentWhileAnimating?: boolean
  onBackdropPress?: () => void
  onBackButtonPress?: () => void
  onModalWillShow?: () => void
  onModalShow?: () => void
  onModalWillHide?: () => void
  onModalHide?: () => void
  style?: StyleProp<ViewStyle>
  /** The panel stands above the keyboard. */
  avoidKeyboard?: boolean
  /** How far a finger has dragged the panel. With `handlers` it can be dragged anywhere. */
  drag?: { offset: Animated.ValueXY; handlers?: GestureResponderHandlers }
  /** What a screen reader calls the panel. */
  label?: string
  testID?: string
  children?: ReactNode
}

const ignore = () => {}

function BackKey({ onPress }: { onPress: () => void }): null {
  useLayerKey(() => {
    onPress()
    return true
  })
  return null
}

/** A panel over the whole app that comes and goes with a movement. It never closes itself: its owner does, by `isVisible`. */
export function AnimatedModal(props: AnimatedModalProps) {
  const { animationIn = 'slideInUp', animationOut = 'slideOutDown', label, drag } = props
  const isVisible = props.isVisible === true
  const [isDrawn, setIsDrawn] = useState(isVisible)
  const [presence] = useState(() => new Animated.Value(0))
  const [backdrop] = useState(() => new Animated.Value(0))
  const fadesInPlace = props.hideModalContentWhileAnimating === true || isMotionReduced()
  const motion = fadesInPlace ? 'fadeIn' : isVisible ? animationIn : animationOut

  if (isVisible && !isDrawn) setIsDrawn(true)

  const move = useEffectEvent((toValue: 0 | 1, onEnd: () => void) => {
    const timing = toValue ? props.animationInTiming : props.animationOutTiming
    const fading = toValue ? props.backdropTransitionInTiming : props.backdropTransitionOutTiming
    const duration = fadesInPlace ? Math.min(timing ?? TIMING, SHORT_FADE) : (timing ?? TIMING)
    const easing = toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.quad)
    return Animated.parallel([
      Animated.timing(presence, { toValue, duration, easing, useNativeDriver }),
      Animated.timing(backdrop, { toValue, duration: fading ?? duration, useNativeDriver }),
    ]).start(({ finished }) => {
      if (finished) onEnd()
    })
  })
  const tell = useEffectEvent(
    (event: 'onModalWillShow' | 'onModalShow' | 'onModalWillHide' | 'onModalHide') => props[event]?.(),
  )

  useEffect(() => {
    if (!isDrawn) return
    if (!isVisible) {
      tell('onModalWillHide')
      move(0, () => {
        setIsDrawn(false)
        tell('onModalHide')
      })
      return
    }
    tell('onModalWillShow')
    move(1, () => tell('onModalShow'))
  }, [isVisible, isDrawn])

  useEffect(
    () => () => {
      presence.stopAnimation()
      backdrop.stopAnimation()
    },
    [presence, backdrop],
  )

  if (!isDrawn) return null
  const { transform, ...fade } = motionStyle(motion, presence)
  const panel = (
    <Animated.View
      testID={props.testID}
      {...drag?.handlers}
      style={[
        styles.content,
        styles.ownSurface,
        props.style,
        fade,
        { transform: drag ? [...drag.offset.getTranslateTransform(), ...transform] : transform },
        !isVisible && styles.leaving,
      ]}
    >
      {props.children}
    </Animated.View>
  )
  return (
    <Layer>
      <Dialog isOpen={isVisible} label={label} style={StyleSheet.absoluteFill}>
        {/* Keeps the back key from the screens below, also when the panel does nothing with it. */}
        {isVisible ? <BackKey onPress={ignore} /> : null}
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            props.customBackdrop
              ? { opacity: backdrop }
              : {
                  backgroundColor: props.backdropColor ?? 'black',
                  opacity: Animated.multiply(backdrop, props.backdropOpacity ?? DIMMED),
                },
          ]}
        >
          {props.customBackdrop ?? (
            <Pressable
              testID="modal-backdrop"
              style={StyleSheet.absoluteFill}
              accessible={false}
              tabIndex={-1}
              onPress={() => {
                if (isVisible) props.onBackdropPress?.()
              }}
            />
          )}
        </Animated.View>
        {props.avoidKeyboard ? (
          <keyboardViews.KeyboardAvoidingView style={styles.aboveKeyboard}>
            {panel}
          </keyboardViews.KeyboardAvoidingView>
        ) : (
          panel
        )}
        {/* Comes last, so that the panel hears the back key before a screen that is drawn in it. */}
        {isVisible && props.onBackButtonPress ? <BackKey onPress={props.onBackButtonPress} /> : null}
      </Dialog>
    </Layer>
  )
}

const styles = StyleSheet.create({
  aboveKeyboard: { flex: 1, pointerEvents: 'box-none' },
  content: { flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  // While the panel leaves, a second tap on its button must not count as a second answer.
  leaving: { pointerEvents: 'none' },
  // Without a surface of its own, Chrome dims the round corners of a card twice while it fades in.
  ownSurface: { willChange: 'opacity, transform' } as ViewStyle,
})
