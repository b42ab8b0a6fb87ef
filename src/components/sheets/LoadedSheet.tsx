/** The only file that imports the sheets' library. `SheetFrame` loads it when the first sheet is about to open. */
import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFlatList,
  BottomSheetHandle,
  type BottomSheetHandleProps,
  BottomSheetModal,
  BottomSheetModalProvider,
  BottomSheetScrollView,
  BottomSheetTextInput,
  useBottomSheet,
} from '@gorhom/bottom-sheet'
import {
  type ComponentType,
  type ContextType,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useRef,
} from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useKeyboardShown } from '@/components/containers/useKeyboard'
import { Dialog } from '@/foundation/overlays/Dialog'
import { Layer, useLayerKey } from '@/foundation/overlays/layers'
import { Colors } from '@/foundation/theme/colors'
import { radius, shadow } from '@/foundation/theme/shape'
import { deviceInfo } from '@/platform/deviceInfo'
import { keyboard } from '@/platform/keyboard'
import type { SheetFrameProps, SheetRef } from './SheetFrame'
import { Views } from './views'

/** In ms. After such a pause a wheel turns anew. */
const WHEEL_PAUSE = 200

/**
 * A finger pulls a sheet up to its full height before it scrolls. A mouse's wheel would only scroll, and leave the end of
 * the list below the edge.
 */
function pulledByWheel(Scroller: ComponentType<object>) {
  return function PulledByWheel(props: object) {
    const { animatedIndex, expand } = useBottomSheet()
    const turn = useRef({ last: 0, hasPulled: false })
    function pull({ deltaY, timeStamp }: WheelEvent): void {
      const hasPulled = turn.current.hasPulled && timeStamp - turn.current.last < WHEEL_PAUSE
      const height = animatedIndex.value
      // Once each turn, and only from where the sheet rests: a wheel that still turns while it closes must not bring it
      // back.
      const pulls = !hasPulled && deltaY > 0 && height >= 0 && Number.isInteger(height)
      turn.current = { last: timeStamp, hasPulled: hasPulled || pulls }
      if (pulls) expand()
    }
    return <Scroller {...props} {...{ onWheel: pull }} />
  }
}

const views = {
  FlatList: pulledByWheel(BottomSheetFlatList as ComponentType<object>),
  ScrollView: pulledByWheel(BottomSheetScrollView as ComponentType<object>),
  // This field makes room for a keyboard on the screen. Browsers do that themselves, and lack `currentlyFocusedInput`,
  // which it asks for on blur.
  TextInput: 'currentlyFocusedInput' in TextInput.State ? BottomSheetTextInput : undefined,
} as unknown as ContextType<typeof Views>

/** Left to itself, the library calls all its parts sliders, and a screen reader passes over what is in them. */
const NO_SLIDER = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const

const CLOSES = { accessibilityLabel: 'Ẩn bảng', accessibilityHint: 'Chạm hai lần để ẩn' }
const NO_BUTTON = { ...NO_SLIDER, pressBehavior: 'none' } as const

/**
 * The library's own movement, but over within two pixels of its end. A sheet that has closed takes all taps until then.
 * On Android the movement ends by time.
 */
const MOVES =
  deviceInfo.os === 'android'
    ? undefined
    : { damping: 500, stiffness: 1000, mass: 3, overshootClamping: true, energyThreshold: 1e-5 }

const Handle = (props: BottomSheetHandleProps) => (
  <BottomSheetHandle {...props} {...NO_SLIDER} accessibilityHint={null} />
)

const Background = ({ style }: BottomSheetBackgroundProps) => <View style={[styles.background, style]} />

type ContentProps = Pick<SheetFrameProps, 'label' | 'contentStyle' | 'isFixed' | 'onBackKey'> & {
  sheet?: SheetRef
  children: ReactNode
}

/** Exists only while the sheet is open. */
function Content({ sheet, label, contentStyle, isFixed, onBackKey, children }: ContentProps) {
  useLayerKey(() => {
    if (!sheet?.current) return false
    onBackKey?.()
    if (!isFixed) sheet.current.close()
    return true
  })
  return (
    <Dialog label={label} style={[styles.fill, contentStyle]}>
      <Views.Provider value={views}>{children}</Views.Provider>
    </Dialog>
  )
}

type OpeningSheetProps = SheetFrameProps & { data: unknown }

function OpeningSheet({
  ref,
  data,
  label,
  backdropOpacity,
  contentStyle,
  isFixed = false,
  onBackKey,
  children,
  ...sheet
}: OpeningSheetProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one press opens the sheet once
  useEffect(() => ref?.current?.present(data as never), [])

  const isTyping = useKeyboardShown()
  const Backdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop
        {...props}
        // A customer who taps beside the sheet while typing wants to see all of it, not to lose it.
        pressBehavior={isTyping ? 'collapse' : 'close'}
        onPress={keyboard.dismiss}
        opacity={backdropOpacity}
        appearsOnIndex={0}
        disappearsOnIndex={-1}
        {...(isFixed ? NO_BUTTON : CLOSES)}
      />
    ),
    [backdropOpacity, isFixed, isTyping],
  )
  return (
    <BottomSheetModal
      handleComponent={Handle}
      backgroundComponent={Background}
      backdropComponent={backdropOpacity > 0 ? Backdrop : undefined}
      enablePanDownToClose={!isFixed}
      animationConfigs={MOVES}
      {...NO_SLIDER}
      {...sheet}
      ref={ref}
    >
      <Content sheet={ref} label={label} contentStyle={contentStyle} isFixed={isFixed} onBackKey={onBackKey}>
        {children}
      </Content>
    </BottomSheetModal>
  )
}

export const LoadedSheet = (props: OpeningSheetProps) => (
  <Layer>
    <BottomSheetModalProvider>
      <OpeningSheet {...props} />
    </BottomSheetModalProvider>
  </Layer>
)

type StandingSheetProps = {
  ref?: Ref<BottomSheet>
  /** The heights at which it rests, always the same list. It begins with the first. */
  snapPoints: (number | string)[]
  children: ReactNode
}

/** A sheet that belongs to its screen and never closes. What lies behind it, such as a map, stays in use. */
export const StandingSheet = ({ children, ...sheet }: StandingSheetProps) => (
  <View style={styles.stage}>
    <BottomSheet
      // The stage cuts off what is below the screen.
      detached
      enableOverDrag={false}
      enableDynamicSizing={false}
      handleComponent={Handle}
      handleIndicatorStyle={styles.handle}
      backgroundComponent={Background}
      style={styles.standing}
      {...NO_SLIDER}
      {...sheet}
    >
      <Views.Provider value={views}>{children}</Views.Provider>
    </BottomSheet>
  </View>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  stage: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'box-none',
    // With `hidden`, browsers would scroll to a part below the edge that gets the focus, and take the whole sheet
    // along.
    overflow: deviceInfo.os === 'web' ? ('clip' as 'hidden') : 'hidden',
  },
  handle: { backgroundColor: Colors.NEUTRALS_900 },
  standing: {
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    ...shadow.floating,
  },
  background: {
    pointerEvents: 'none',
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
})
