/** The podium, rows and cards of a ranking. */
import { memo } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Avatar } from '@/components/media/Avatar'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { formatPhoneNumberSecret, formatTimestamp } from '../campaignHelpers'
import type { CampaignRankingEntry, CampaignUserRanking } from '../state/records'
import { EarnPoint } from './pieces'

const { COIN, CROWN, RANk_PODIUM } = themeImages.ICON_CAMPAIGN

/** The gold frame around a ranking. */
export const FRAME = { width: 6, color: Colors.YELLOW_500 } as const

const Portrait = ({ uri, size }: { uri?: string | null; size: number }) => (
  <Avatar size={size} rounded source={{ uri }} />
)
export const OwnPortrait = ({ size }: { size: number }) => (
  <Portrait uri={useAppSelector((state) => state.userReducer.userInfo.avatar)} size={size} />
)

type RankingBadgeProps = { text?: string | number; source?: typeof COIN; size?: number }

export const RankingBadge = ({ text = '', source, size = 28 }: RankingBadgeProps) => (
  <View style={[styles.centred, { width: size, height: size }]}>
    <Picture source={source} style={StyleSheet.absoluteFill as ImageStyle} />
    <MyText text={text} style={[styles.badgeText, { fontSize: String(text).length > 2 ? 8 : 10 }]} />
  </View>
)

const RINGS = [Colors.PRIMARY, Colors.NEUTRALS_GRAY_D2D8DF, '#F3B27A']

function UserOnTopCard({ rank, entry }: { rank: 1 | 2 | 3; entry?: CampaignRankingEntry }) {
  const isFirst = rank === 1
  return (
    <View style={[styles.place, !isFirst && styles.sidePlace]}>
      <View style={[styles.ring, { borderColor: RINGS[rank - 1] }]}>
        <Portrait size={isFirst ? 52 : 48} />
        {isFirst ? <Picture source={CROWN} style={styles.crown} /> : null}
      </View>
      <MyText text={entry?.userInfo} category="bold.caption.1" numberOfLines={1} style={styles.placeName} />
      <View style={styles.row}>
        {entry ? <Picture source={COIN} size={10} /> : null}
        <MyText
          text={formatDisplayPoint(entry?.earnedValue, '')}
          category="regular.caption.1"
          style={styles.quiet}
        />
      </View>
    </View>
  )
}

type PodiumRankingProps = { width: number; userOnTop: readonly CampaignRankingEntry[] }

/** The first three of a ranking, on their podium. */
export const PodiumRanking = memo(function PodiumRanking({ width, userOnTop }: PodiumRankingProps) {
  const [first, second, third] = userOnTop
  return (
    <View style={{ width }}>
      <View style={styles.places}>
        <UserOnTopCard rank={2} entry={second} />
        <UserOnTopCard rank={1} entry={first} />
        <UserOnTopCard rank={3} entry={third} />
      </View>
      <Picture source={RANk_PODIUM} resizeMode="stretch" style={{ width, height: (width * 50) / 321 }} />
    </View>
  )
})

const Updated = ({ entry: { updateDate } }: { entry: CampaignRankingEntry }) =>
  updateDate ? (
    <MyText
      text={`Ngày cập nhật: ${formatTimestamp(updateDate)}`}
      category="regular.caption.2"
      style={styles.quiet}
    />
  ) : null

type FinalRankingCardProps = { entry: CampaignRankingEntry; isInTopRank: boolean; isLastItem: boolean }

/** One row of a ranking. The last one closes the frame. */
export const FinalRankingCard = memo(function FinalRankingCard(props: FinalRankingCardProps) {
  const { entry, isInTopRank, isLastItem } = props
  return (
    <View style={[styles.sides, isLastItem && styles.end]}>
      <View style={[styles.entry, !isLastItem && styles.line]}>
        <MyText
          text={`#${entry.rankNumber ?? ''}`}
          category="bold.body"
          style={[styles.rank, isInTopRank && styles.topRank]}
        />
        <View style={styles.words}>
          <MyText text={entry.userInfo} category="body.2" numberOfLines={2} style={styles.name} />
          <Updated entry={entry} />
        </View>
        <EarnPoint value={entry.earnedValue} style={styles.middle} />
      </View>
    </View>
  )
})

type NormalRankingCardProps = {
  entry: CampaignRankingEntry
  isInTopRank: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** One place of a ranking as a card of its own. */
export const NormalRankingCard = memo(function NormalRankingCard(props: NormalRankingCardProps) {
  const { entry, isInTopRank, containerStyle } = props
  return (
    <View style={[styles.card, containerStyle]}>
      <View style={[styles.chip, isInTopRank && styles.topChip]}>
        <MyText text={entry.rankNumber} category="bold.footnote" style={styles.name} />
      </View>
      <View style={styles.words}>
        <View style={styles.row}>
          <MyText text={entry.userInfo} category="body.2" style={[styles.name, styles.wide]} />
          <MyText
            text={formatDisplayPoint(entry.earnedValue, '')}
            category="bold.footnote"
            style={styles.name}
          />
        </View>
        <Updated entry={entry} />
      </View>
    </View>
  )
})

type UserRankingSummaryProps = { userRankingInfo?: Partial<CampaignUserRanking> | null }

/** Where the customer stands while the race goes on. */
export function UserRankingSummary({ userRankingInfo: ranking }: UserRankingSummaryProps) {
  const phone = useAppSelector((state) => state.userReducer.userInfo.phoneNumber)
  const { gender, fullName = '' } = useCustomer()
  return (
    <View style={styles.summary}>
      <View style={styles.dashed}>
        <OwnPortrait size={38} />
      </View>
      <View style={styles.words}>
        <MyText
          text={`${gender} ${fullName}`}
          category="bold.footnote"
          numberOfLines={3}
          style={styles.ownName}
        />
        <MyText text={formatPhoneNumberSecret(phone)} category="regular.footnote" style={styles.quiet} />
        <EarnPoint value={ranking?.earnedValue} />
      </View>
      <View style={styles.standing}>
        <MyText text="Thứ hạng hiện tại" category="regular.caption.1" style={styles.quiet} />
        <MyText text={`#${ranking?.rankNumber ?? ''}`} category="bold.title.1" style={styles.ownRank} />
        {ranking?.updateDate ? (
          <MyText
            text={`Ngày cập nhật:\n ${formatTimestamp(ranking.updateDate)}`}
            category="regular.caption.1"
            style={[styles.quiet, styles.twoLines]}
          />
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flex: 1, gap: 4 },
  middle: { alignSelf: 'center' },
  quiet: { color: ink.quiet, lineHeight: 16 },
  name: { color: ink.strong, lineHeight: 20 },
  badgeText: { color: Colors.WHITE, fontWeight: '500' },

  places: { flexDirection: 'row', marginTop: 24, marginBottom: -10, zIndex: 1 },
  place: { flex: 1, alignItems: 'center', gap: 4, paddingHorizontal: 4, paddingBottom: 24 },
  sidePlace: { top: 24 },
  ring: { padding: 3, borderWidth: 3, borderRadius: radius.round },
  crown: {
    position: 'absolute',
    top: -20,
    right: -10,
    width: 32,
    height: 28,
    transform: [{ rotate: '21deg' }],
  },
  placeName: { color: ink.strong, lineHeight: 16 },

  sides: {
    paddingHorizontal: FRAME.width,
    borderLeftWidth: FRAME.width,
    borderRightWidth: FRAME.width,
    borderColor: FRAME.color,
    backgroundColor: ground.card,
  },
  end: {
    paddingBottom: 8,
    borderBottomWidth: FRAME.width,
    borderBottomLeftRadius: radius.large,
    borderBottomRightRadius: radius.large,
  },
  entry: { flexDirection: 'row', gap: 8, paddingVertical: 12, paddingHorizontal: 4 },
  line: { borderBottomWidth: 1, borderBottomColor: ground.line },
  rank: { alignSelf: 'center', minWidth: 36, color: ink.plain },
  topRank: { color: Colors.YELLOW_100 },

  card: {
    flexDirection: 'row',
    gap: 12,
    marginBottom: 8,
    padding: 16,
    borderRadius: radius.large,
    backgroundColor: ground.card,
  },
  chip: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.NEUTRALS_GRAY_2,
  },
  topChip: { backgroundColor: Colors.YELLOW_700 },
  wide: { flex: 1 },

  summary: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  dashed: {
    padding: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: FRAME.color,
    borderRadius: radius.round,
  },
  ownName: { color: ink.strong, lineHeight: 18 },
  standing: { alignItems: 'center', gap: 2 },
  ownRank: { color: Colors.YELLOW_100 },
  twoLines: { lineHeight: 18, textAlign: 'center' },
})
