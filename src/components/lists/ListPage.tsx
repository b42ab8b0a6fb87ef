import { ActivityIndicator, FlatList, type FlatListProps, StyleSheet, View } from 'react-native'
import { BaseViewWithLoading, type BaseViewWithLoadingProps } from '@/components/states/BaseViewWithLoading'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { useInsets } from '@/foundation/theme/useInsets'
import { RefreshControl } from '@/platform/refreshControl'

type ListPageProps<Item> = Omit<FlatListProps<Item>, 'data' | 'onEndReached'> & {
  data: readonly Item[] | null | undefined
  /** What the first page has come to, with its texts. Shown in the place of the items while there are none. */
  state: Omit<BaseViewWithLoadingProps, 'isEmpty' | 'children'>
  onRefresh: () => void
  refreshing: boolean
  /** Asks for the next page. Not called while one is on the way. */
  onMore?: () => void
  isLoadingMore?: boolean
}

const MORE = 'Đang tải thêm...'

/** The body of every screen that is one long list: cards 12 apart, pulled to refresh, and more at its end. */
export function ListPage<Item>(props: ListPageProps<Item>) {
  const { data, state, refreshing, onRefresh, onMore, isLoadingMore = false, ...list } = props
  const { bottom } = useInsets()
  const isEmpty = !data?.length
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      ListEmptyComponent={<BaseViewWithLoading {...state} isEmpty />}
      ListFooterComponent={
        isLoadingMore ? (
          <View role="status" style={styles.more}>
            <ActivityIndicator size="small" color={Colors.PRIMARY} />
            <MyText text={MORE} category="body.2" style={styles.moreText} />
          </View>
        ) : null
      }
      {...list}
      data={data}
      onEndReached={() => {
        if (!isEmpty && !refreshing && !isLoadingMore) onMore?.()
      }}
      refreshControl={
        <RefreshControl
          refreshing={refreshing}
          onRefresh={onRefresh}
          colors={[Colors.PRIMARY]}
          tintColor={Colors.PRIMARY}
        />
      }
      contentContainerStyle={[
        isEmpty ? styles.fill : [styles.items, { paddingBottom: bottom + 24 }],
        list.contentContainerStyle,
      ]}
    />
  )
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  items: { gap: 12, paddingTop: 12, paddingHorizontal: SCREEN_MARGIN },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  moreText: { color: ink.quiet },
})
