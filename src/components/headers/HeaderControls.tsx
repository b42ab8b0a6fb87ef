import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { Mixins } from '@/foundation/theme/mixins'
import { hitSlopFor } from '@/foundation/theme/shape'

/** Each control shows only when its handler is given. */
export type HeaderControlsProps = {
  onPressClose?: (() => void) | null
  onPressGift?: (() => void) | null
  onPressFilter?: (() => void) | null
  /** The filter can't be pressed while its result is on the way. */
  isFetching?: boolean
  /** Marks everything as read. */
  onPressRight?: (() => void) | null
  notSeenData?: readonly unknown[] | null
  headerRightComponentCustom?: (() => ReactNode) | null
}

function MarkAllRead({ count, onPress }: { count: number; onPress: () => void }) {
  return (
    <TouchableDebounce
      accessibilityLabel={`Đánh dấu đã đọc tất cả${count > 0 ? `, ${count} tin chưa đọc` : ''}`}
      hitSlop={20}
      onPress={onPress}
    >
      <TouchRoom reach={4} />
      <Picture name="ic_double_check" size={Mixins.scale(40)} />
      {count > 0 ? (
        <View style={styles.badge}>
          <MyText
            text={count < 100 ? count : '99+'}
            typeFont="bold"
            addSize={-4}
            numberOfLines={1}
            style={styles.count}
          />
        </View>
      ) : null}
    </TouchableDebounce>
  )
}

/** What stands at the right of a header. The title gives way to it. */
export function HeaderControls(props: HeaderControlsProps) {
  const { onPressClose, onPressGift, onPressFilter, isFetching = false, onPressRight } = props
  const custom = props.headerRightComponentCustom?.()
  const filterColor = isFetching ? Colors.NEUTRALS_GRAY_5 : Colors.NEUTRALS_GRAY_7
  if (!custom && !onPressClose && !onPressGift && !onPressFilter && !onPressRight) return null

  return (
    <View style={styles.controls}>
      {custom}
      {onPressRight ? <MarkAllRead count={props.notSeenData?.length ?? 0} onPress={onPressRight} /> : null}
      {onPressFilter ? (
        <TouchableDebounce
          accessibilityLabel="Bộ lọc"
          disabled={isFetching}
          hitSlop={20}
          onPress={onPressFilter}
          style={styles.filter}
        >
          <Picture name="ic_filter" size={Mixins.scale(18)} color={filterColor} />
          <MyText text="Bộ lọc" category="body.2" style={{ color: filterColor }} />
        </TouchableDebounce>
      ) : null}
      {onPressGift ? (
        <TouchableDebounce accessibilityLabel="Quà tặng" onPress={onPressGift} style={styles.gift}>
          <TouchRoom reach={hitSlopFor(29)} />
          <Picture name="ic_christmas_gift" size={16} />
          <MyText text="8" category="caption" style={styles.giftCount} />
        </TouchableDebounce>
      ) : null}
      {onPressClose ? (
        <TouchableDebounce
          accessibilityLabel="Đóng"
          activeOpacity={0.8}
          hitSlop={8}
          onPress={onPressClose}
          style={styles.close}
        >
          <Picture name="ics_close" size={Mixins.scale(20)} />
        </TouchableDebounce>
      ) : null}
    </View>
  )
}

const BADGE = Mixins.scale(20)

const styles = StyleSheet.create({
  // What can be pressed is higher than the title; it must not make the header higher.
  controls: { flexDirection: 'row', alignItems: 'center', gap: 16, marginRight: 16, marginVertical: -5 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 12, marginVertical: -12 },
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 44,
    height: 29,
    borderRadius: 12,
    backgroundColor: Colors.PRIMARY,
  },
  // Browsers know no `hitSlop`: part of the touch area is the control's own.
  close: { padding: 12, margin: -12 },
  giftCount: { color: Colors.YELLOW_50 },
  badge: {
    position: 'absolute',
    top: 0,
    left: Mixins.scale(15),
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: 2,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.VERY_LIGHT_GREY,
  },
  count: { color: Colors.CORAL_RED },
})
