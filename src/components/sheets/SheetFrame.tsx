import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetModalProvider,
} from '@gorhom/bottom-sheet'
import type { ReactNode, RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { Layer } from '@/components/dialogs/layers'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'

/** Callers open the sheet with `present` and close it with `close`. */
export type SheetRef = RefObject<BottomSheetModal | null>

export type SheetProps = Omit<BottomSheetModalProps, 'children' | 'ref'> & {
  ref?: SheetRef
  children?: ReactNode
}

/** The dimmed area behind a sheet; a press on it closes the sheet. */
export const Backdrop = (props: BottomSheetBackdropProps & { opacity?: number }) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    accessibilityLabel="Ẩn bảng"
    accessibilityHint="Chạm hai lần để ẩn"
  />
)

/** Left to itself, the library calls all its parts sliders, and a screen reader passes over what is in them. */
const NO_SLIDER = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const

const Handle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle {...props} {...NO_SLIDER} accessibilityHint={null} />
)

const Background = ({ style }: BottomSheetBackgroundProps) => <View style={[styles.background, style]} />

/** Brings the host of its sheet along: screens without a sheet load nothing of all this. */
export function SheetFrame({ children, ...sheet }: SheetProps) {
  return (
    <Layer>
      <BottomSheetModalProvider>
        <BottomSheetModal handleComponent={Handle} backgroundComponent={Background} {...NO_SLIDER} {...sheet}>
          {children}
        </BottomSheetModal>
      </BottomSheetModalProvider>
    </Layer>
  )
}

const styles = StyleSheet.create({
  background: {
    pointerEvents: 'none',
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
})
