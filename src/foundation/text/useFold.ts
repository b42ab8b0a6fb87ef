import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

type Fold = { maxLine: number; lineHeight: number; folded?: boolean; hasToggle?: boolean }

/** Rounded line heights may add up to a little more than their sum. */
const TOLERANCE = 2

/** A long text that folds to some lines. It is laid out in full first; only then is its length known. */
export function useFold({ maxLine, lineHeight, ...initial }: Fold) {
  const [folded, setFolded] = useState(initial.folded ?? false)
  const [hasToggle, setHasToggle] = useState(initial.hasToggle ?? false)
  /** 0 once the reader has unfolded the text: its next layout must not fold it again. */
  const [limit, setLimit] = useState(maxLine)

  return {
    folded,
    hasToggle,
    numberOfLines: folded ? maxLine : 0,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      if (!(limit > 0 && nativeEvent.layout.height > limit * lineHeight + TOLERANCE)) return
      setFolded(true)
      setHasToggle(true)
    },
    toggle() {
      setFolded(!folded)
      setLimit(folded ? 0 : maxLine)
    },
  }
}
