import { type ReactNode, useRef } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'
import { Colors } from '@/foundation/theme/colors'
import { radius, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { Mixins } from '../theme/mixins'

export type CarouselProps<Item> = {
  data: readonly Item[]
  renderItem: (shown: { item: Item; index: number }) => ReactNode
  /** Width of the carousel; that of the window when absent. */
  width?: number
  /** The customer has swiped to another item. */
  onSnapToItem?: (index: number) => void
}

type StripProps<Item> = CarouselProps<Item> & {
  /** Free space before each item, and after the last one. */
  gap: number
  /** How much of the next item can be seen. */
  peek: number
}

function Strip<Item>({ data, width = Mixins.width, gap, peek, ...props }: StripProps<Item>) {
  const shown = useRef(0)
  const step = width - gap - peek
  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const index = Math.round(nativeEvent.contentOffset.x / step)
    if (index === shown.current) return
    shown.current = index
    props.onSnapToItem?.(index)
  }
  return (
    <ScrollView
      horizontal
      // For browsers, which stop at each item. Phones stop at each `snapToInterval`.
      pagingEnabled
      snapToInterval={step}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      style={{ width }}
      contentContainerStyle={{ paddingRight: gap }}
    >
      {data.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same item may stand in a carousel twice
        <View key={index} style={{ width: step, paddingLeft: gap }}>
          {props.renderItem({ item, index })}
        </View>
      ))}
    </ScrollView>
  )
}

/** One item at a time. */
export const Carousel = <Item,>(props: CarouselProps<Item>) => <Strip {...props} gap={0} peek={0} />

/** Cards, with the edge of the next one in sight. */
export const CarouselV2 = <Item,>(props: CarouselProps<Item>) => (
  <Strip {...props} gap={SCREEN_MARGIN} peek={SCREEN_MARGIN} />
)

export type PaginationProps = { length: number; activeIndex: number }

/** The dots under a carousel. */
export const Pagination = ({ length, activeIndex }: PaginationProps) => (
  <View role="img" aria-label={`${activeIndex + 1} / ${length}`} style={styles.dots}>
    {Array.from({ length }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
      <View key={index} style={[styles.dot, index === activeIndex && styles.active]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 4 },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: Colors.NEUTRALS_GRAY_5 },
  active: { width: 16, backgroundColor: Colors.PRIMARY },
})
