import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Layer } from '@/foundation/overlays/layers'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { height } from '@/foundation/utils/device'
import { FloatingLayer, useAnchor } from '@/krv-kits/components/controls/FloatingLayer'

type TooltipProps = {
  visible?: boolean
  /** What the bubble holds. */
  popover?: ReactNode
  /** Otherwise the bubble opens where there is more room. */
  alwaysAbove?: boolean
  /** Style of the bubble. */
  containerStyle?: StyleProp<ViewStyle>
  pointerStyle?: StyleProp<ViewStyle>
  /** Dims the rest of the app. */
  backdropColor?: string
  /** Called for a press beside the bubble, or for the back key. */
  onClose?: () => void
  /** For a hint that soon goes by itself: presses and the back key pass through to what lies below. */
  isPassing?: boolean
  children?: ReactNode
}

const POINTER = 12

const PassingLayer = ({ children }: { onClose: () => void; children: ReactNode }) => (
  <Layer>
    <View style={[StyleSheet.absoluteFill, styles.passing]}>{children}</View>
  </Layer>
)

/** A bubble beside the thing that it explains. Its owner opens and closes it. */
export function Tooltip({ visible = false, alwaysAbove, isPassing, children, ...bubble }: TooltipProps) {
  const view = useRef<View>(null)
  const { anchor, measure } = useAnchor(view)
  const measureNow = useEffectEvent(measure)
  useEffect(() => {
    if (visible) measureNow()
  }, [visible])

  const Cover = isPassing ? PassingLayer : FloatingLayer
  const isAbove = alwaysAbove || anchor.pageY + anchor.height / 2 > height / 2
  return (
    <>
      <View ref={view} collapsable={false}>
        {children}
      </View>
      {visible && anchor.width > 0 ? (
        <Cover onClose={() => bubble.onClose?.()}>
          <View
            style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor: bubble.backdropColor }]}
          />
          <View
            style={[
              styles.place,
              isAbove
                ? { bottom: height - anchor.pageY + POINTER }
                : { top: anchor.pageY + anchor.height + POINTER },
            ]}
          >
            <View
              style={[
                styles.pointer,
                { left: anchor.pageX + anchor.width / 2 - SCREEN_MARGIN - POINTER / 2 },
                isAbove ? styles.below : styles.above,
                bubble.pointerStyle,
              ]}
            />
            <View style={[styles.bubble, bubble.containerStyle]}>{bubble.popover}</View>
          </View>
        </Cover>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  backdrop: { pointerEvents: 'none' },
  passing: { pointerEvents: 'none' },
  place: { position: 'absolute', left: SCREEN_MARGIN, right: SCREEN_MARGIN, pointerEvents: 'box-none' },
  bubble: { padding: 12, borderRadius: radius.medium, backgroundColor: Colors.WHITE, ...shadow.floating },
  pointer: {
    position: 'absolute',
    width: POINTER,
    height: POINTER,
    backgroundColor: Colors.WHITE,
    transform: [{ rotate: '45deg' }],
  },
  above: { top: -POINTER / 2 + 1 },
  below: { bottom: -POINTER / 2 + 1 },
})
