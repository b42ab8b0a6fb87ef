import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetModalProvider,
} from '@gorhom/bottom-sheet'
import type { ReactNode, RefObject } from 'react'
import { Layer } from '@/components/dialogs/layers'

/** Callers open the sheet with `present` and close it with `close`. */
export type SheetRef = RefObject<BottomSheetModal | null>

export type SheetProps = Omit<BottomSheetModalProps, 'children' | 'ref'> & {
  ref?: SheetRef
  children?: ReactNode
}

/** The dimmed area behind a sheet; a press on it closes the sheet. */
export const Backdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} />
)

/** Brings the host of its sheet along: screens without a sheet load nothing of all this. */
export function SheetFrame({ children, ...sheet }: SheetProps) {
  return (
    <Layer>
      <BottomSheetModalProvider>
        <BottomSheetModal {...sheet}>{children}</BottomSheetModal>
      </BottomSheetModalProvider>
    </Layer>
  )
}
