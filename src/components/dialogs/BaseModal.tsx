import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { backKey } from '@/platform/backKey'
import { deviceInfo } from '@/platform/deviceInfo'
import { Dialog } from './Dialog'
import { Layer } from './layers'
import { type ModalMotion, motionStyle } from './modalMotion'

const useNativeDriver = deviceInfo.os !== 'web'
const TIMING = 300
/** For content that must not be seen moving. */
const SHORT_FADE = 200

export type BaseModalProps = {
  isVisible?: boolean
  /** The same as `isVisible`. */
  visible?: boolean
  animationIn?: ModalMotion
  animationOut?: ModalMotion
  /** Milliseconds. */
  animationInTiming?: number
  animationOutTiming?: number
  backdropOpacity?: number
  backdropColor?: string
  backdropTransitionInTiming?: number
  backdropTransitionOutTiming?: number
  /** Such content fades in place, whatever the animations are. */
  hideModalContentWhileAnimating?: boolean
  onBackdropPress?: () => void
  onBackButtonPress?: () => void
  onModalWillShow?: () => void
  onModalShow?: () => void
  onModalWillHide?: () => void
  onModalHide?: () => void
  style?: StyleProp<ViewStyle>
  /** What a screen reader calls the panel. */
  label?: string
  testID?: string
  children?: ReactNode
}

/** The base of the app's panels. It never closes itself: its owner does, by `isVisible`. */
export function BaseModal(props: BaseModalProps) {
  const { animationIn = 'slideInUp', animationOut = 'slideOutDown', label } = props
  const isVisible = (props.isVisible ?? props.visible) === true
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
  const goBack = useEffectEvent(() => props.onBackButtonPress?.())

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
    return backKey.subscribe(() => {
      goBack()
      return true
    })
  }, [isVisible, isDrawn])

  useEffect(
    () => () => {
      presence.stopAnimation()
      backdrop.stopAnimation()
    },
    [presence, backdrop],
  )

  if (!isDrawn) return null
  return (
    <Layer>
      <Dialog isOpen={isVisible} label={label} style={StyleSheet.absoluteFill}>
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor: props.backdropColor ?? 'black',
              opacity: Animated.multiply(backdrop, props.backdropOpacity ?? 0.8),
            },
          ]}
        >
          <Pressable
            testID="modal-backdrop"
            style={StyleSheet.absoluteFill}
            accessible={false}
            tabIndex={-1}
            onPress={() => {
              if (isVisible) props.onBackdropPress?.()
            }}
          />
        </Animated.View>
        <Animated.View
          testID={props.testID}
          style={[
            styles.content,
            styles.ownSurface,
            props.style,
            motionStyle(motion, presence),
            !isVisible && styles.leaving,
          ]}
        >
          {props.children}
        </Animated.View>
      </Dialog>
    </Layer>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', pointerEvents: 'box-none' },
  // A second tap on its button must not count as a second answer.
  leaving: { pointerEvents: 'none' },
  // Without a surface of its own, Chrome dims the round corners of a card twice while it fades in.
  ownSurface: { willChange: 'opacity, transform' } as ViewStyle,
})
