import { type ReactNode, type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { Pressable, StyleSheet, type View } from 'react-native'
import { Dialog } from '@/foundation/overlays/Dialog'
import { Layer } from '@/foundation/overlays/layers'
import { backKey } from '@/platform/backKey'

/** Where a view stands: within its parent, and on the screen. */
export type Anchor = { x: number; y: number; width: number; height: number; pageX: number; pageY: number }

const NOWHERE: Anchor = { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 }

/** Measures a view when something is to open beside it. */
export function useAnchor(view: RefObject<View | null>) {
  const [anchor, setAnchor] = useState(NOWHERE)
  const measure = () =>
    view.current?.measure((x, y, width, height) => {
      // Browsers measure a view in a sheet where it stood before the sheet slid up; its rectangle is right.
      const { left: pageX = 0, top: pageY = 0 } = view.current?.getBoundingClientRect() ?? {}
      setAnchor({ x, y, width, height, pageX, pageY })
    })
  return { anchor, measure }
}

type FloatingLayerProps = {
  /** What a screen reader calls what floats here. */
  label?: string
  /** Called for a press beside what floats here. */
  onClose: () => void
  /** Leaves the back key to the screen below. */
  ignoresBackKey?: boolean
  children: ReactNode
}

/** An invisible cover of the whole app, for lists and bubbles that open beside a control. */
export function FloatingLayer({ label, onClose, ignoresBackKey = false, children }: FloatingLayerProps) {
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (ignoresBackKey) return
    return backKey.subscribe(() => {
      close()
      return true
    })
  }, [ignoresBackKey])
  return (
    <Layer>
      <Dialog label={label} style={StyleSheet.absoluteFill}>
        <Pressable
          testID="floating-layer"
          accessible={false}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
        />
        {children}
      </Dialog>
    </Layer>
  )
}
