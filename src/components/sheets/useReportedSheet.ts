import { useEffect, useRef } from 'react'
import { useMyBottomSheet } from '@/foundation/overlays/bottomSheet'
import { useGlobalContext } from '@/foundation/overlays/globalContext'
import type { SheetRef } from './SheetFrame'

const REPORTED_AFTER = 100

/** Tells the global context whether this sheet is open. Returns what the sheet has to call on each change. */
export function useReportedSheet(ref?: SheetRef): (index: number) => void {
  const { visibleBottomSheet, handleBottomSheet } = useGlobalContext()
  const { holdBottomSheet } = useMyBottomSheet()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const letGo = useRef<() => void>(undefined)
  const isReported = useRef(false)

  // A sheet that is removed while it is open can't tell that it has closed.
  useEffect(
    () => () => {
      clearTimeout(timer.current)
      letGo.current?.()
      if (isReported.current) handleBottomSheet(false)
    },
    [handleBottomSheet],
  )

  return (index) => {
    const isOpen = index > -1
    letGo.current?.()
    letGo.current = isOpen ? holdBottomSheet(() => ref?.current?.close()) : undefined
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      isReported.current = isOpen
      if (isOpen !== visibleBottomSheet) handleBottomSheet(isOpen)
    }, REPORTED_AFTER)
  }
}
