import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ink } from '@/foundation/theme/roles'
import { radius, SCREEN_MARGIN, shadow } from '@/foundation/theme/shape'
import { MyText } from '../text/MyText'
import { Mixins } from '../theme/mixins'
import { FloatingLayer, useAnchor } from './FloatingLayer'
import { TouchArea } from './TouchArea'

export type TooltipProps = {
  /** What the bubble says. */
  text: string
  /** What is explained; a press on it opens the bubble. */
  children: ReactNode
}

const ARROW = 12

/** A short explanation, in a bubble beside the thing itself. */
export function Tooltip({ text, children }: TooltipProps) {
  const view = useRef<View>(null)
  const { anchor, measure } = useAnchor(view)
  const [isOpen, setIsOpen] = useState(false)
  const isAbove = anchor.pageY > Mixins.height / 2
  return (
    <>
      <View ref={view} collapsable={false} style={styles.anchor}>
        <TouchArea
          size={24}
          aria-expanded={isOpen}
          onPress={() => {
            measure()
            setIsOpen(true)
          }}
        >
          {children}
        </TouchArea>
      </View>
      {isOpen && anchor.width > 0 ? (
        <FloatingLayer label={text} onClose={() => setIsOpen(false)}>
          <View
            style={[
              styles.place,
              isAbove
                ? { bottom: Mixins.height - anchor.pageY + ARROW }
                : { top: anchor.pageY + anchor.height + ARROW },
            ]}
          >
            <View
              style={[
                styles.arrow,
                { left: anchor.pageX + anchor.width / 2 - SCREEN_MARGIN - ARROW / 2 },
                isAbove ? styles.arrowBelow : styles.arrowAbove,
              ]}
            />
            <View style={styles.bubble}>
              <MyText text={text} style={styles.text} />
            </View>
          </View>
        </FloatingLayer>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  anchor: { alignSelf: 'flex-start' },
  place: { position: 'absolute', left: SCREEN_MARGIN, right: SCREEN_MARGIN, pointerEvents: 'none' },
  bubble: { padding: 12, borderRadius: radius.medium, backgroundColor: ink.strong, ...shadow.floating },
  text: { color: '#ffffff', lineHeight: 20 },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    backgroundColor: ink.strong,
    transform: [{ rotate: '45deg' }],
  },
  arrowAbove: { top: -ARROW / 2 + 1 },
  arrowBelow: { bottom: -ARROW / 2 + 1 },
})
