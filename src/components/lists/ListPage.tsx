import { useEffect, useRef, useState } from 'react'
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { useViews } from '@/components/sheets/views'
import { BaseViewWithLoading, type BaseViewWithLoadingProps } from '@/components/states/BaseViewWithLoading'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { HIT_AREA, SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { drawScroller } from './drawScroller'
import { type Ended, PullToRefresh } from './PullToRefresh'

type ListPageProps<Item> = Omit<
  FlatListProps<Item>,
  'data' | 'onEndReached' | 'refreshing' | 'onRefresh' | 'ListEmptyComponent' | 'ListFooterComponent'
> &
  /** Most of these come from `requestProps`. They show while there are no items. */
  Omit<BaseViewWithLoadingProps, 'children'> & {
    data: readonly Item[] | null | undefined
    /** Loads the next page. It is not called while that runs, nor after a failure until the customer asks for it. */
    onMore?: () => unknown
  }

type ListEndProps = { hasFailed: boolean; onRetry: () => void }

/** The last line while the next page is on its way, or when it hasn't come. */
const ListEnd = ({ hasFailed, onRetry }: ListEndProps) => (
  <View role="status" style={styles.end}>
    {hasFailed ? null : <ActivityIndicator size="small" color={Colors.PRIMARY} />}
    <MyText
      text={hasFailed ? 'Gián đoạn khi tải dữ liệu' : 'Đang tải thêm...'}
      category="body.2"
      style={styles.endText}
    />
    {hasFailed ? (
      <TouchableDebounce onPress={onRetry} style={styles.retry}>
        <MyText text="Thử lại" category="button" style={styles.retryText} />
      </TouchableDebounce>
    ) : null}
  </View>
)

/** The body of every screen that is one long list: cards 12 apart, pulled down to refresh, and more at its end. */
export function ListPage<Item>({ data, onMore, ...props }: ListPageProps<Item>) {
  const { actionRetry } = props
  const { FlatList: List = FlatList } = useViews()
  const { bottom } = useInsets()
  const [more, setMore] = useState<'rest' | 'loading' | 'failed'>('rest')
  const hasItems = !!data?.length
  const latest = useRef(hasItems)
  useEffect(() => {
    latest.current = hasItems
  })
  const height = useRef(0)
  const isAsking = useRef(false)

  async function loadMore() {
    if (!onMore || !hasItems || isAsking.current) return
    isAsking.current = true
    setMore('loading')
    const ended = (await onMore()) as Ended
    isAsking.current = false
    setMore(ended?.error ? 'failed' : 'rest')
  }
  /**
   * `FlatList` doesn't report an end that is in sight from the start, or that is reached while rows are being drawn.
   */
  function lookForEnd(below: number) {
    if (more === 'rest' && below < 1) void loadMore()
  }
  async function refresh() {
    const ended = await actionRetry?.()
    setMore('rest')
    // Without items the page itself says what failed.
    return latest.current ? ended : undefined
  }

  // Merged into one style: of several, the scroll view of a bottom sheet would take the first two only.
  const { gap, ...content }: ViewStyle = StyleSheet.flatten([
    hasItems ? { paddingBottom: bottom + 24 } : styles.fill,
    // The head stands where it will stand when the items have come.
    (hasItems || !!props.ListHeaderComponent) && styles.items,
    props.contentContainerStyle,
  ])
  const space = Number(gap ?? 0)
  return (
    <List
      showsVerticalScrollIndicator={false}
      // Keeps only the rows within three screens ready. Browsers would measure all others too, each time the customer
      // comes back to the list.
      windowSize={7}
      onEndReachedThreshold={0.5}
      renderScrollComponent={drawScroller}
      // Separators, not a `gap` of the page, keep the rows apart. Where the drawn part ends within a gap, the library
      // would draw the whole list.
      ItemSeparatorComponent={space ? <View style={{ height: space }} /> : undefined}
      ListHeaderComponentStyle={{ marginBottom: space }}
      ListFooterComponentStyle={{ marginTop: space }}
      {...props}
      data={data}
      onEndReached={() => {
        if (more === 'rest') void loadMore()
      }}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height
      }}
      onContentSizeChange={(_width, content) => lookForEnd(content - height.current)}
      onScroll={({ nativeEvent: { contentSize, layoutMeasurement, contentOffset } }) =>
        lookForEnd(contentSize.height - layoutMeasurement.height - contentOffset.y)
      }
      refreshControl={actionRetry ? <PullToRefresh onPull={refresh} /> : undefined}
      ListEmptyComponent={<BaseViewWithLoading {...props} isEmpty />}
      ListFooterComponent={
        more === 'rest' ? null : <ListEnd hasFailed={more === 'failed'} onRetry={loadMore} />
      }
      contentContainerStyle={content}
    />
  )
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  items: { gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN },
  end: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: HIT_AREA,
  },
  endText: { color: ink.quiet, lineHeight: 20 },
  retry: { height: HIT_AREA, justifyContent: 'center', paddingHorizontal: 8 },
  retryText: { color: ink.action },
})
