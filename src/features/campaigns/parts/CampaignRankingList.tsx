import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ListPage } from '@/components/lists/ListPage'
import { KImage } from '@/components/media/KImage'
import { BaseViewWithLoading } from '@/components/states/BaseViewWithLoading'
import { ElementResult } from '@/components/states/ElementResult'
import { requestProps } from '@/components/states/requestProps'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ground } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { CampaignRankingStatusEnum } from '../constants'
import { CARD_WIDTH } from './pieces'
import { FinalRankingCard, FRAME, PodiumRanking, UserRankingSummary } from './RankingCards'
import { LoserCard, VictoryCard } from './ResultCards'
import { VictoryBenefitReward } from './Tickets'
import type { Ranking } from './useRanking'

const PODIUM = 3

type CampaignRankingListProps = {
  ranking: Ranking
  showBannerInRankingSection?: boolean
  /** The list lies in a page that can be pulled down itself. */
  lockPullToRefresh?: boolean
  style?: StyleProp<ViewStyle>
}

/** The upper end of the gold frame, with its ribbon. */
const Head = () => (
  <View style={styles.head}>
    <View style={styles.panel}>
      <View style={styles.arch} />
    </View>
    <Picture source={themeImages.ICON_CAMPAIGN.RANKING_TAG} resizeMode="stretch" style={styles.ribbon} />
  </View>
)

/** The ranking of a campaign: while the race goes on from the first place down, at its end below a podium. */
export function CampaignRankingList(props: CampaignRankingListProps) {
  const { ranking, showBannerInRankingSection, lockPullToRefresh, style } = props
  const { top, own, load, loadFirstPage, loadMore } = ranking
  const { status, topRankNumber = 0, lstResponse } = top.data ?? {}
  const entries = lstResponse ?? []
  const isFinal = status === CampaignRankingStatusEnum.Final
  const prizes = own.data?.giftReceivedList ?? []
  const Result = prizes.length > 0 ? VictoryCard : LoserCard
  const hasEntries = entries.length > 0

  // The last row closes the gold frame. When all entries fit on the podium there are no rows, so it is closed here.
  const frame = hasEntries && [styles.sides, isFinal && entries.length <= PODIUM && styles.end]
  const header = (
    <View>
      {showBannerInRankingSection ? (
        <KImage
          source={{ uri: own.data?.topRankBanner ?? '' }}
          resizeMode="stretch"
          containerStyle={styles.banner}
        />
      ) : null}
      {isFinal
        ? prizes.map((gift, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a gift can be won twice
            <VictoryBenefitReward key={place} {...gift} style={styles.prize} />
          ))
        : null}
      {hasEntries ? <Head /> : null}
      <View style={[styles.section, frame]}>
        {isFinal ? (
          <>
            <Result userRankingInfo={own.data} />
            <PodiumRanking width={CARD_WIDTH - 28} userOnTop={entries.slice(0, PODIUM)} />
          </>
        ) : (
          <UserRankingSummary userRankingInfo={own.data} />
        )}
      </View>
      {hasEntries ? null : (
        <ElementResult
          props={{
            nameImage: 'ic_empty',
            styleImageIcon: styles.emptyPicture,
            content: 'Chưa có dữ liệu bảng xếp hạng',
            hideButtonRetry: true,
            containerStyle: styles.empty,
          }}
        />
      )}
    </View>
  )

  return (
    <BaseViewWithLoading
      {...requestProps({ ...top, data: entries }, load)}
      // A ranking without entries still shows the customer's own place.
      isEmpty={false}
      isLoading={!ranking.isReady || (!hasEntries && !top.success && !top.error)}
      messageLoading="Đang tải dữ liệu ..."
    >
      <ListPage
        nestedScrollEnabled
        data={entries}
        isSuccess
        renderEmptyView={() => null}
        keyExtractor={({ customerID }, place) => `${customerID}-${place}`}
        ListHeaderComponent={header}
        renderItem={({ item, index }) =>
          isFinal && index < PODIUM ? null : (
            <FinalRankingCard
              entry={item}
              isInTopRank={index < topRankNumber}
              isLastItem={index === entries.length - 1}
            />
          )
        }
        onEndReachedThreshold={0.1}
        onMore={loadMore}
        actionRetry={lockPullToRefresh ? undefined : loadFirstPage}
        contentContainerStyle={[styles.list, style]}
      />
    </BaseViewWithLoading>
  )
}

const DISC = 3.5 * CARD_WIDTH
/** How far the gold reaches down in the middle. */
const ARCH = Math.max(24, 0.3 * constants.width - 72)

const styles = StyleSheet.create({
  list: { gap: 0, paddingTop: 12, paddingBottom: 24 },
  banner: {
    width: '100%',
    aspectRatio: 343 / 124,
    marginBottom: 16,
    borderRadius: radius.large,
  },
  prize: { marginBottom: 16 },
  head: {
    height: 94,
    marginBottom: -8,
    alignItems: 'center',
    borderTopLeftRadius: radius.large,
    borderTopRightRadius: radius.large,
    backgroundColor: FRAME.color,
  },
  panel: {
    position: 'absolute',
    top: FRAME.width,
    left: FRAME.width,
    right: FRAME.width,
    bottom: 0,
    alignItems: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: radius.medium,
    borderTopRightRadius: radius.medium,
    backgroundColor: ground.card,
  },
  arch: {
    position: 'absolute',
    top: ARCH - DISC,
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: FRAME.color,
  },
  ribbon: { top: 12, width: 268, height: 58 },
  section: { alignItems: 'center', gap: 16, paddingHorizontal: 8, backgroundColor: ground.card },
  sides: {
    borderLeftWidth: FRAME.width,
    borderRightWidth: FRAME.width,
    borderColor: FRAME.color,
  },
  end: {
    borderBottomWidth: FRAME.width,
    borderBottomLeftRadius: radius.large,
    borderBottomRightRadius: radius.large,
  },
  empty: { padding: 16, borderRadius: radius.large, backgroundColor: Colors.WHITE },
  emptyPicture: { width: 124, height: 124 },
})
