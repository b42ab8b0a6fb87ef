import { memo } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { SheetFrame, type SheetProps } from '@/components/sheets/SheetFrame'
import { MyText } from '@/components/text/MyText'
import { animations } from '@/foundation/animations'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { radius } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { AnimationView } from '@/platform/animation'

const DIMMED = 0.5
const SNAP_POINTS = ['25%', '50%', '75%', '95%']

export type WrapperBottomSheetProps = SheetProps & {
  /** Covers the content, and keeps the sheet from being dragged away. */
  isLoading?: boolean
  textLoading?: string
  showDefaultHeader?: boolean
}

const LoadingCover = ({ text }: { text: string }) => (
  <View style={styles.cover} role="status">
    <View style={styles.animationBox}>
      <AnimationView source={animations.loading} style={styles.animation} />
    </View>
    {text ? <MyText text={text} category="body.2" style={styles.loadingText} /> : null}
  </View>
)

/** A white panel that slides up and rests at several heights. */
export const WrapperBottomSheet = memo(function WrapperBottomSheet(props: WrapperBottomSheetProps) {
  const { ref, children, isLoading = false, textLoading = '', showDefaultHeader = false, ...sheet } = props
  const { bottom } = useInsets()
  return (
    <SheetFrame
      {...sheet}
      ref={ref}
      index={0}
      snapPoints={sheet.snapPoints ?? SNAP_POINTS}
      enableDynamicSizing={false}
      enablePanDownToClose={!isLoading}
      backdropOpacity={DIMMED}
      backgroundComponent={null}
      style={styles.sheet}
      handleIndicatorStyle={styles.handle}
      contentStyle={[styles.panel, { paddingBottom: bottom }]}
    >
      {isLoading ? <LoadingCover text={textLoading} /> : null}
      {showDefaultHeader ? (
        <View style={styles.header}>
          <MyText text="" />
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Đóng"
            hitSlop={10}
            onPress={() => ref?.current?.close()}
          >
            <TouchRoom reach={10} />
            <Picture name="ic_close" size={16} />
          </TouchableOpacity>
        </View>
      ) : null}
      {children}
    </SheetFrame>
  )
})

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: Colors.TRANSPARENT },
  handle: { width: 60, height: 5, borderRadius: 2.5, backgroundColor: Colors.WHITE },
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: Colors.WHITE,
  },
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.BLACK85,
  },
  animationBox: { padding: 12, borderRadius: radius.large, backgroundColor: Colors.WHITE },
  animation: { width: 64, height: 64 },
  loadingText: { marginTop: 12, color: Colors.WHITE, textAlign: 'center' },
  header: {
    marginBottom: 8,
    paddingTop: 16,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
})
