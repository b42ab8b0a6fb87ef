import { memo, type ReactNode } from 'react'
import {
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { useGlobalContext } from '@/foundation/overlays/globalContext'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { SheetFrame, type SheetProps } from './SheetFrame'
import { useReportedSheet } from './useReportedSheet'
import { useViews } from './views'

const DIMMED = 0.5

/** How high a fitted sheet may become in any window, in points. */
const LEAST_ROOM = 360

export type BottomSheetWithHeaderProps = SheetProps & {
  isHaveBackDrop?: boolean
  /** Drawn in place of the title row. */
  Header?: ReactNode
  title?: string
  styleTitle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** Drawn in place of the close button; false draws none. */
  iconClose?: ReactNode
  /** The heights at which a sheet with a list rests. Without these the sheet is as high as its content. */
  snapPointsList?: Array<string | number>
  /** How dark the backdrop is. */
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

type ContentProps = { header: ReactNode; children: ReactNode }

/** As high as what it holds. What doesn't fit scrolls under the title. */
function FittedContent({ header, children }: ContentProps) {
  const { ScrollView: Body = ScrollView } = useViews()
  const { bottom } = useInsets()
  return (
    <Body
      bounces={false}
      keyboardShouldPersistTaps="handled"
      stickyHeaderIndices={[0]}
      contentContainerStyle={{ paddingBottom: Math.max(bottom, SCREEN_MARGIN) }}
    >
      <View style={styles.fittedHeader}>{header}</View>
      <View style={styles.blocks}>{children}</View>
    </Body>
  )
}

function FillingContent({ header, children }: ContentProps) {
  const { bottom } = useInsets()
  return (
    <View style={[styles.filling, { paddingBottom: bottom }]}>
      {header}
      {children}
    </View>
  )
}

/** A sheet with a title and a close button. The global context knows while it is open. */
export const BottomSheetWithHeader = memo(function BottomSheetWithHeader(props: BottomSheetWithHeaderProps) {
  const { ref, children, isHaveBackDrop = true, Header, snapPointsList, opacity, ...rest } = props
  const { title, styleTitle: _style, iconStyle: _icon, iconClose: _close, ...sheet } = rest
  const report = useReportedSheet(ref)
  const { height } = useWindowDimensions()
  const isFitted = !snapPointsList?.length
  const Content = isFitted ? FittedContent : FillingContent
  return (
    <SheetFrame
      ref={ref}
      index={0}
      label={title}
      snapPoints={snapPointsList}
      enableDynamicSizing={isFitted}
      // The window may have become lower since the start: browsers are zoomed, phones turned on their side. One point stays
      // free, since the library doesn't move a sheet to the very top of a window that has changed.
      maxDynamicContentSize={
        isFitted ? Math.min(Math.max(constants.height - 200, LEAST_ROOM), height - 1) : undefined
      }
      backdropOpacity={isHaveBackDrop ? opacity || DIMMED : 0}
      handleIndicatorStyle={styles.handle}
      keyboardBlurBehavior="restore"
      onChange={report}
      {...sheet}
    >
      <Content header={Header ?? <TitleRow {...props} />}>{children}</Content>
    </SheetFrame>
  )
})

const styles = StyleSheet.create({
  handle: { backgroundColor: Colors.NEUTRALS_900 },
  filling: { flex: 1, paddingTop: Mixins.scale(16) },
  fittedHeader: { paddingBottom: 12, backgroundColor: Colors.WHITE },
  blocks: { gap: 24, paddingHorizontal: SCREEN_MARGIN },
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
