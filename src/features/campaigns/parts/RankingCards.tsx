/** What a ranking is made of. */
import { memo } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Avatar } from '@/components/media/Avatar'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { useAppSelector } from '@/features/store'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ground, ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { getInfoUser } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import { formatPhoneNumberSecret, formatTimestamp } from '../campaignHelpers'
import type { CampaignRankingEntry, CampaignUserRanking } from '../state/records'
import { EarnPoint } from './pieces'

const { BADGE_RED, BADGE_YELLOW, COIN, CROWN, LOSE_BG, RANk_PODIUM, WIN_BG } = themeImages.ICON_CAMPAIGN

/** The gold frame around a ranking. */
export const FRAME = { width: 6, color: Colors.YELLOW_500 } as const

const Portrait = ({ uri, size }: { uri?: string | null; size: number }) => (
  <Avatar size={size} rounded source={{ uri }} />
)
const OwnPortrait = ({ size }: { size: number }) => (
  <Portrait uri={useAppSelector((state) => state.userReducer.userInfo.avatar)} size={size} />
)

type RankingBadgeProps = { text?: string | number; source?: typeof BADGE_RED; size?: number }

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
        <Portrait size={isFirst ? 56 : 48} />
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

/** The first three. */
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
          {entry.updateDate ? (
            <MyText
              text={`Ngày cập nhật: ${formatTimestamp(entry.updateDate)}`}
              category="regular.caption.2"
              style={styles.quiet}
            />
          ) : null}
        </View>
        <EarnPoint value={entry.earnedValue} style={styles.middle} />
      </View>
    </View>
  )
})

type OwnRanking = Partial<CampaignUserRanking> | null | undefined

/** Where the customer stands while the race goes on. */
export function UserRankingSummary({ ranking }: { ranking: OwnRanking }) {
  const phone = useAppSelector((state) => state.userReducer.userInfo.phoneNumber)
  const { gender, fullName = '' } = getInfoUser()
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

/** How the race has ended for the customer. */
export function RankingResult({ ranking, hasWon }: { ranking: OwnRanking; hasWon: boolean }) {
  const { gender } = getInfoUser()
  const text = hasWon
    ? `Chúc mừng ${gender} đã nhận được quà`
    : `Tiếc quá :(\nChúc ${gender} may mắn lần sau nhé`
  return (
    <View style={styles.result}>
      <Picture
        source={hasWon ? WIN_BG : LOSE_BG}
        resizeMode="cover"
        style={StyleSheet.absoluteFill as ImageStyle}
      />
      <OwnPortrait size={56} />
      <View style={styles.words}>
        <MyText text={text} category="regular.footnote" style={styles.resultText} />
        <View style={styles.row}>
          <RankingBadge text={ranking?.rankNumber ?? '0'} source={hasWon ? BADGE_YELLOW : BADGE_RED} />
          <MyText text="Tổng tích lũy " category="regular.caption.1" style={styles.total}>
            <MyText
              text={formatDisplayPoint(ranking?.earnedValue ?? 0, '')}
              category="bold.caption.1"
              style={{ color: readable(hasWon ? Colors.YELLOW_500 : Colors.RED_500) }}
            />
          </MyText>
        </View>
      </View>
    </View>
  )
}

const HOLES = [4, 14, 24, 48, 72, 82, 92]

/** Cuts holes into the edge of a ticket, in the colour of what lies behind it. */
export const TicketDecorLine = ({ isRight }: { isRight?: boolean }) =>
  HOLES.map((middle) => {
    const size = middle === 48 ? 32 : 8
    const place: ViewStyle = { top: middle - size / 2, width: size, height: size }
    return (
      <View key={middle} style={[styles.hole, place, isRight ? { right: -size / 2 } : { left: -size / 2 }]} />
    )
  })

type Gift = NonNullable<CampaignUserRanking['giftReceivedList']>[number]

/** A gift that the customer has won. */
export const VictoryBenefitReward = ({ gift, style }: { gift: Gift; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.ticket, style]}>
    <KImage source={{ uri: gift.benefitLogo ?? '' }} resizeMode="contain" containerStyle={styles.prize} />
    <View style={styles.prizeWords}>
      <MyText text={gift.benefitName} category="subtitle.2" numberOfLines={3} style={styles.name} />
      <MyText
        text={gift.expiredDate ? `Hết hạn: ${formatTimestamp(gift.expiredDate, true)}` : ''}
        category="caption"
        style={styles.quiet}
      />
    </View>
    <TicketDecorLine />
    <TicketDecorLine isRight />
  </View>
)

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

  result: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: constants.width - 56,
    minHeight: ((constants.width - 56) * 44) / 153,
    padding: 12,
    borderRadius: radius.large,
    overflow: 'hidden',
  },
  resultText: { color: ink.onBrand, lineHeight: 18 },
  total: {
    marginLeft: -16,
    paddingLeft: 16,
    paddingRight: 12,
    paddingVertical: 3,
    borderRadius: radius.round,
    color: ink.plain,
    lineHeight: 18,
    zIndex: -1,
    backgroundColor: Colors.YELLOW_950,
  },

  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 96,
    paddingHorizontal: 28,
    overflow: 'hidden',
    backgroundColor: Colors.BG_CHALLENGE_BENEFIT,
  },
  hole: { position: 'absolute', borderRadius: radius.round, backgroundColor: ground.page },
  prize: { width: 72, height: 72, borderRadius: radius.medium, backgroundColor: ground.card },
  prizeWords: { flex: 1, height: 72, justifyContent: 'space-between' },
})
