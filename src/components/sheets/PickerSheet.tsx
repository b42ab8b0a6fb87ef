import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type ComponentProps, useEffect, useRef } from 'react'
import { BottomSheetWithHeader } from '@/components/sheets/BottomSheetWithHeader'
import type { SheetRef } from '@/components/sheets/SheetFrame'

type PickerSheetProps = Omit<ComponentProps<typeof BottomSheetWithHeader>, 'ref' | 'onDismiss'> & {
  /** The sheet has closed, by whichever way. */
  onClosed: () => void
  /** Receives the way to close the sheet. */
  sheet?: SheetRef
}

/** A sheet that opens when it is drawn. */
export function PickerSheet({ onClosed, sheet, ...props }: PickerSheetProps) {
  const own = useRef<BottomSheetModal>(null)
  const ref = sheet ?? own
  // `void`, because `present` gives a promise while the sheet's code is still loading.
  useEffect(() => void ref.current?.present(), [ref])
  return <BottomSheetWithHeader keyboardBehavior="extend" {...props} ref={ref} onDismiss={onClosed} />
}
