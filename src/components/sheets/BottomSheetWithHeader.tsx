import { type BottomSheetBackdropProps, BottomSheetView } from '@gorhom/bottom-sheet'
import { memo, type ReactNode, useCallback } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
} from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { useGlobalContext } from '@/foundation/overlays/globalContext'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'
import { Backdrop, SheetFrame, type SheetProps } from './SheetFrame'
import { useReportedSheet } from './useReportedSheet'

const DIMMED = 0.5

export type BottomSheetWithHeaderProps = SheetProps & {
  isHaveBackDrop?: boolean
  /** Drawn in place of the title row. */
  Header?: ReactNode
  title?: string
  styleTitle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** Drawn in place of the close button; false draws none. */
  iconClose?: ReactNode
  /** Without these the sheet is as high as its content. */
  snapPointsList?: Array<string | number>
  /** Of the backdrop. */
  opacity?: number
}

function TitleRow({ ref, title, styleTitle, iconStyle, iconClose }: BottomSheetWithHeaderProps) {
  const { handleBottomSheet } = useGlobalContext()
  function close() {
    ref?.current?.close()
    handleBottomSheet(false)
  }
  return (
    <View style={styles.row}>
      {title ? (
        <MyText text={title} category="bold.h6" addSize={3} style={[styles.title, styleTitle]} />
      ) : null}
      {iconClose ?? (
        <>
          <View style={styles.spacer} />
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Đóng"
            hitSlop={hitSlopFor(24)}
            style={styles.close}
            onPress={close}
          >
            <TouchRoom reach={hitSlopFor(24)} />
            <Picture name="ic_close" style={[styles.icon, iconStyle]} />
          </TouchableOpacity>
        </>
      )}
    </View>
  )
}

/** A sheet with a title and a close button. The global context knows while it is open. */
export const BottomSheetWithHeader = memo(function BottomSheetWithHeader(props: BottomSheetWithHeaderProps) {
  const { ref, children, isHaveBackDrop, Header, snapPointsList, opacity, ...rest } = props
  const { title: _title, styleTitle: _style, iconStyle: _icon, iconClose: _close, ...sheet } = rest
  const report = useReportedSheet(ref)
  const dim = opacity || DIMMED
  const backdrop = useCallback(
    (given: BottomSheetBackdropProps) => <Backdrop {...given} opacity={dim} />,
    [dim],
  )

  const common = {
    backdropComponent: (isHaveBackDrop ?? true) ? backdrop : undefined,
    keyboardBlurBehavior: 'restore',
    onChange: report,
  } as const
  const header = Header ?? <TitleRow {...props} />

  if (!snapPointsList?.length) {
    return (
      <SheetFrame
        handleIndicatorStyle={styles.handle}
        enableDynamicSizing
        maxDynamicContentSize={constants.height - 200}
        {...common}
        {...sheet}
        ref={ref}
        index={0}
      >
        <BottomSheetView role="dialog" aria-label={props.title}>
          {header}
          {children}
        </BottomSheetView>
      </SheetFrame>
    )
  }
  return (
    <SheetFrame
      snapPoints={snapPointsList}
      enableDynamicSizing={false}
      enableContentPanningGesture
      enableHandlePanningGesture
      ref={ref}
      index={0}
      {...common}
      {...sheet}
    >
      <View role="dialog" aria-label={props.title} style={styles.content}>
        {header}
        {children}
      </View>
    </SheetFrame>
  )
})

const styles = StyleSheet.create({
  handle: { backgroundColor: Colors.NEUTRALS_900 },
  content: { flex: 1, paddingTop: Mixins.scale(16) },
  row: { marginHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    paddingRight: 32,
    color: Colors.NEUTRALS_200,
    textAlign: 'left',
    fontWeight: '600',
    lineHeight: 28,
  },
  spacer: { height: 16 },
  close: { position: 'absolute', right: 0, zIndex: 1 },
  icon: { width: 24, height: 24 },
})
