import { type ReactNode, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { RefreshControl as Contract, RefreshControlProps } from './types'

/** How far the indicator must come down to count as a pull; the finger goes twice as far. */
const PULLED = 64
const LOWEST = 88
const SIZE = 40

type Move = { clientY: number }

const isField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement

/** Follows a finger, or the mouse on a desk, that pulls a scroller down beyond its top. */
function followPull(scroller: Element, onMove: (distance: number) => void, onPulled: () => void) {
  let from: number | undefined
  let distance = 0
  const start = ({ clientY }: Move) => {
    from = scroller.scrollTop <= 0 ? clientY : undefined
  }
  const move = ({ clientY }: Move) => {
    if (from === undefined) return
    const next = scroller.scrollTop > 0 ? 0 : Math.min(LOWEST, Math.max(0, (clientY - from) / 2))
    if (next !== distance) onMove(next)
    distance = next
  }
  const end = () => {
    if (from === undefined) return
    if (distance >= PULLED) onPulled()
    if (distance > 0) onMove(0)
    from = undefined
    distance = 0
  }

  const listeners = new AbortController()
  const options = { signal: listeners.signal, passive: true }
  const first = (run: (move: Move) => void) => (event: Event) => {
    const [touch] = (event as TouchEvent).touches
    if (touch) run(touch)
  }
  scroller.addEventListener('touchstart', first(start), options)
  scroller.addEventListener('touchmove', first(move), options)
  scroller.addEventListener('touchend', end, options)
  scroller.addEventListener('touchcancel', end, options)
  // In a field the mouse chooses letters; elsewhere a pull must not choose any.
  scroller.addEventListener(
    'mousedown',
    (event) => {
      if (!isField(event.target)) start(event as MouseEvent)
    },
    options,
  )
  window.addEventListener(
    'mousemove',
    (event) => {
      // Menus of the right key and scroll bars keep the end of a press to themselves.
      if (event.buttons !== 1) return end()
      move(event)
      if (distance > 0) window.getSelection()?.removeAllRanges()
    },
    options,
  )
  window.addEventListener('mouseup', end, options)
  return () => listeners.abort()
}

/** The scroll view draws itself inside its refresh control and hands it its style. */
type Given = RefreshControlProps & { style?: StyleProp<ViewStyle>; children?: ReactNode }

function PullControl({ refreshing, onRefresh, enabled = true, colors, tintColor, ...frame }: Given) {
  const ref = useRef<View>(null)
  const [distance, setDistance] = useState(0)
  const refresh = useRef(onRefresh)
  useEffect(() => {
    // As on phones, a second pull does nothing while the first one still loads.
    refresh.current = refreshing ? undefined : onRefresh
  })

  useEffect(() => {
    const scroller = (ref.current as unknown as HTMLElement | null)?.firstElementChild
    if (!enabled || !(scroller instanceof HTMLElement)) return
    // Without this the browser would load the whole page anew.
    scroller.style.overscrollBehaviorY = 'contain'
    return followPull(scroller, setDistance, () => refresh.current?.())
  }, [enabled])

  const shown = refreshing ? PULLED : distance
  return (
    <View ref={ref} style={frame.style}>
      {frame.children}
      {shown > 0 ? (
        <View
          pointerEvents="none"
          style={[styles.disc, { opacity: shown / PULLED, transform: [{ translateY: shown - SIZE }] }]}
        >
          <ActivityIndicator
            animating={refreshing || distance >= PULLED}
            hidesWhenStopped={false}
            color={(colors?.[0] ?? tintColor) as string | undefined}
          />
        </View>
      ) : null}
    </View>
  )
}

export const RefreshControl: Contract = PullControl

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: '0 2px 8px rgba(34, 34, 34, 0.16)',
  },
})
