/** How a campaign has ended for the customer. */
import type { ReactNode } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { MyText } from '@/components/text/MyText'
import { constants } from '@/foundation/constants/app'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { themeImages } from '@/foundation/theme/images'
import { ink, readable } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { useCustomer } from '@/foundation/utils/customer'
import { formatDisplayPoint } from '@/foundation/utils/number'
import type { CampaignUserRanking } from '../state/records'
import { OwnPortrait, RankingBadge } from './RankingCards'

const { BADGE_RED, BADGE_YELLOW, LOSE_BG, WIN_BG } = themeImages.ICON_CAMPAIGN
const WON = { background: WIN_BG, badge: BADGE_YELLOW, color: Colors.YELLOW_500 }
const LOST = { background: LOSE_BG, badge: BADGE_RED, color: Colors.RED_500 }

type CardProps = { background: typeof WIN_BG; style?: StyleProp<ViewStyle>; children: ReactNode }

const ResultCard = ({ background, style, children }: CardProps) => (
  <View style={[styles.card, style]}>
    <Picture source={background} resizeMode="cover" style={StyleSheet.absoluteFill as ImageStyle} />
    <OwnPortrait size={56} />
    <View style={styles.words}>{children}</View>
  </View>
)

type RankingResultProps = {
  userRankingInfo?: Partial<CampaignUserRanking> | null
  containerStyle?: StyleProp<ViewStyle>
}

function RankingResult(props: RankingResultProps & { text: string; look: typeof WON | typeof LOST }) {
  const { userRankingInfo, containerStyle, text, look } = props
  return (
    <ResultCard background={look.background} style={containerStyle}>
      <MyText text={text} category="regular.footnote" style={styles.text} />
      <View style={styles.row}>
        <RankingBadge text={userRankingInfo?.rankNumber ?? '0'} source={look.badge} />
        <MyText text="Tổng tích lũy " category="regular.caption.1" style={styles.total}>
          <MyText
            text={formatDisplayPoint(userRankingInfo?.earnedValue ?? 0, '')}
            category="bold.caption.1"
            style={{ color: readable(look.color) }}
          />
        </MyText>
      </View>
    </ResultCard>
  )
}

export const VictoryCard = (props: RankingResultProps) => (
  <RankingResult {...props} look={WON} text={`Chúc mừng ${useCustomer().gender} đã nhận được quà`} />
)
export const LoserCard = (props: RankingResultProps) => (
  <RankingResult
    {...props}
    look={LOST}
    text={`Tiếc quá :(\nChúc ${useCustomer().gender} may mắn lần sau nhé`}
  />
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: constants.width - 56,
    minHeight: ((constants.width - 56) * 44) / 153,
    padding: 12,
    borderRadius: radius.large,
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 4 },
  text: { color: ink.onBrand, lineHeight: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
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
})

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

type DetailVictoryCardProps = { total?: number; containerStyle?: StyleProp<ViewStyle> }

/** For customers who have received as many gifts as the campaign allows. */
export function DetailVictoryCard({ total = 0, containerStyle }: DetailVictoryCardProps) {
  const { gender, fullName = '' } = useCustomer()
  const address = gender.toLowerCase()
  return (
    <ResultCard background={WIN_BG} style={containerStyle}>
      <MyText
        text={`Chúc mừng ${address} đã nhận được tối đa `}
        category="regular.footnote"
        style={styles.text}
      >
        <MyText text={`${total} phần quà `} category="bold.footnote" style={styles.text} />
        <MyText
          text={`từ chương trình.\nCảm ơn ${address} ${fullName} đã tham gia!`}
          category="regular.footnote"
          style={styles.text}
        />
      </MyText>
    </ResultCard>
  )
}
